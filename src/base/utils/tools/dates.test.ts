/*
 * Checks calendar steps, date tags, time stamps and formatting. The calendar tests run once per
 * time zone, because days of 23 or 25 hours would expose any step made by adding 24 hours. The
 * zone comes from process.env.TZ and the current time from the test platform, so both must be set
 * before a date is computed.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { startEngine } from '../../../engine/index.ts';
import { createTestPlatform } from '../../../engine/platform/testPlatform.ts';
import { JSTools } from '../JSTools.ts';

const zoneBefore = process.env.TZ;
afterAll(() => {
  // Assigning undefined to an environment variable would store the text "undefined", so a missing
  // zone is deleted instead.
  if (zoneBefore === undefined) delete process.env.TZ;
  else process.env.TZ = zoneBefore;
});

// The clocks change in Berlin on 2024-03-31 and 2024-10-27, in New York on 2024-03-10 and 2024-11-03.
describe.each([
  ['UTC', 0, 0],
  ['Europe/Berlin', -60, -120],
  ['America/New_York', 300, 240],
])('in %s', (zone, winter, summer) => {
  const platform = createTestPlatform();
  // A text with a time but no offset is read as local time, while a bare date would be read as
  // UTC. It is called inside the tests, after the zone has been set.
  const local = (text: string) => new Date(text.replace(' ', 'T'));
  const written = (date: Date | number) => JSTools.formatDate(new Date(date), 'yyyy-MM-dd hh:mm');

  beforeAll(() => {
    process.env.TZ = zone;
    startEngine(platform);
  });

  // Offsets are minutes from local time to UTC, hence negative in Berlin. If the change of TZ had
  // no effect, the cases below would prove nothing.
  test('the clocks change where the tests believe it', () => {
    expect([local('2024-01-01 00:00').getTimezoneOffset(), local('2024-07-01 00:00').getTimezoneOffset()]).toEqual([
      winter,
      summer,
    ]);
  });

  // From 2024-10-27 00:30 in Berlin, 24 hours more would end at 23:30 on the same day. For Monday
  // 2024-10-21 the next Monday is 8 - 1 = 7 days later; for a Sunday it is 8 - 7 = 1.
  test.each([
    // now, tomorrow, next Monday, next month, latest Sunday, latest Wednesday
    ['2024-03-09 23:59', '2024-03-10', '2024-03-11', '2024-04-01', '2024-03-03', '2024-03-06'],
    ['2024-03-10 00:00', '2024-03-11', '2024-03-11', '2024-04-01', '2024-03-10', '2024-03-06'],
    ['2024-03-30 23:30', '2024-03-31', '2024-04-01', '2024-04-01', '2024-03-24', '2024-03-27'],
    ['2024-03-31 23:30', '2024-04-01', '2024-04-01', '2024-04-01', '2024-03-31', '2024-03-27'],
    ['2024-10-21 00:00', '2024-10-22', '2024-10-28', '2024-11-01', '2024-10-20', '2024-10-16'],
    ['2024-10-27 00:30', '2024-10-28', '2024-10-28', '2024-11-01', '2024-10-27', '2024-10-23'],
    ['2024-10-30 12:00', '2024-10-31', '2024-11-04', '2024-11-01', '2024-10-27', '2024-10-30'],
    ['2024-11-03 00:30', '2024-11-04', '2024-11-04', '2024-12-01', '2024-11-03', '2024-10-30'],
    ['2024-12-31 12:00', '2025-01-01', '2025-01-06', '2025-01-01', '2024-12-29', '2024-12-25'],
    ['2024-01-31 12:00', '2024-02-01', '2024-02-05', '2024-02-01', '2024-01-28', '2024-01-31'],
  ])('the calendar steps from %s', (moment, tomorrow, monday, month, sunday, wednesday) => {
    const now = local(moment);
    platform.time = now.getTime();
    const expected = [moment.slice(0, 10), tomorrow, monday, month, sunday, wednesday].map((day) => `${day} 00:00`);
    // getCurWeek answers in seconds, but `written` takes milliseconds.
    const weekdays = [JSTools.getCurWeek(), JSTools.getCurWeek(3)].map((seconds) => seconds * 1000);
    const { getTodayDate, getTomorrowDate, getNextMonday, getNextMouth } = JSTools;
    expect([getTodayDate(), getTomorrowDate(), getNextMonday(), getNextMouth(), ...weekdays].map(written)).toEqual(
      expected,
    );

    // With the clock at 1970, a function that ignored its argument would give a wrong day.
    platform.time = 0;
    expect(
      [getTodayDate(now), getTomorrowDate(now.getTime()), getNextMonday(now), getNextMouth(now)].map(written),
    ).toEqual(expected.slice(0, 4));
    expect(JSTools.getNextMondayIntTag(now)).toBe(Number(monday.replaceAll('-', '')));
  });

  // 2024 has 366 days, and a day number beyond January runs on into the later months.
  test('a tag names its day, whatever the hour', () => {
    for (let day = 1; day <= 366; day++) {
      const start = new Date(2024, 0, day);
      const tag = JSTools.getTimeDateIntTag(new Date(2024, 0, day, 23, 59, 59));
      expect(tag).toBe(Number(JSTools.formatDate(start, 'yyyyMMdd')));
      expect(JSTools.dateTag2Date(tag)).toEqual(start);
    }
    expect(JSTools.getTimeDateIntTag(local('2024-03-05 00:00'))).toBe(20240305);
  });
});

test('time stamps are cut to whole seconds and minutes', () => {
  expect([JSTools.getTimeStamp(new Date(119_999)), JSTools.getTimeMin(new Date(119_999))]).toEqual([119, 1]);
});

// Years are cut from the left but never padded beyond four digits, S is not padded, and only the
// first run of a letter is replaced.
test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:03'],
  ['d.M.yy h:m:s S', '5.3.24 9:7:3 8'],
  ['yyyyy/MMM', '2024/003'],
  ['dd dd', '05 dd'],
])('a date as "%s" is %s', (pattern, text) => {
  expect(JSTools.formatDate(new Date(2024, 2, 5, 9, 7, 3, 8), pattern)).toBe(text);
});
