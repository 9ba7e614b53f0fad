export const rounded = (value: number, digits = 2) => Number(value.toFixed(digits));
