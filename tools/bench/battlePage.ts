// battle.html?page=reference&scale=3 plays the battle as one of the pages draws it.
const pages = import.meta.glob('./pages/*.{ts,tsx}');
const wanted = new URLSearchParams(location.search).get('page') ?? 'reference';
const found = Object.entries(pages).find(([file]) => file.replace(/.*\/|\.tsx?$/g, '') === wanted);
if (!found) throw new Error(`There is no page "${wanted}"`);
await found[1]();

export {};
