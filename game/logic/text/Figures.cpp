/*
 * Turns numbers, spans of time and dates into text. Windows call the writers directly with a count
 * or with seconds. Texts with open places get lists of numbers from clockOf, minutesOf and the
 * like; the entry that figureNamed finds then puts such a list back into seconds and hands it to
 * the same writers, so both ways look alike.
 */
#include "game/logic/text/Figures.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "game/logic/text/Localize.h"
#include "rules/Calendar.h"

namespace {

constexpr int64_t MINUTE = 60, HOUR = 60 * MINUTE;

// A part may be a text, such as "05".
int64_t numberOf(const Value& part) {
  // A text that is no number counts as 0.
  return part.isText() ? int64_t(readNumber(part.text()).value_or(0)) : part.whole();
}

// "9:5" is "9:05", also behind a date.
std::string withZeros(std::string time) {
  const auto isDigit = [&](size_t at) { return at < time.size() && time[at] >= '0' && time[at] <= '9'; };
  // Only what follows a colon is filled up: "9:5:7" becomes "9:05:07". isDigit is false behind the
  // end, so a single last digit is found too.
  for (size_t at = time.find(':'); at != time.npos; at = time.find(':', at + 1))
    if (isDigit(at + 1) && !isDigit(at + 2)) time.insert(at + 1, 1, '0');
  return time;
}

using Numbers = std::span<const Value>;

int64_t secondsOf(Numbers time) {  // hours, minutes and seconds, or the last two
  int64_t seconds = 0;
  // Each step lifts what came before by 60, so the same loop serves both lengths: 1, 2, 5 gives
  // 3725 and 2, 5 gives 125.
  for (const Value& part : time) seconds = 60 * seconds + numberOf(part);
  return seconds;
}
int64_t secondsOf(const std::string& clock) {  // "30:05:09"
  int hours = 0, minutes = 0, seconds = 0;
  // Nine digits at most still fit an int. Parts that are missing keep their 0, so "30:05" is 30
  // hours and 5 minutes.
  std::sscanf(clock.c_str(), "%9d:%2d:%2d", &hours, &minutes, &seconds);
  return hours * HOUR + minutes * MINUTE + seconds;
}

// Some texts are told what may be days away in minutes alone, or in hours. That is kept as long as two digits hold
// them.
constexpr int64_t TWO_DIGITS = 100;

// The number in each row says how many values its writer takes. Some read of[0] untested, so a
// caller must not pass an empty span.
constexpr Figure FIGURES[] = {
    {"clock", 3, [](Numbers of) { return clockText(secondsOf(of)); }},
    {"minutes", 2, [](Numbers of) { return minutesText(secondsOf(of)); }},
    {"tenths", 1, [](Numbers of) { return percentText(10 * of[0].number()); }},
    {"time", 1, [](Numbers of) { return withZeros(of[0].text()); }},
    {"wait", 3, [](Numbers of) { return waitText(secondsOf(of)); }},
    {"waitClock", 1,
     [](Numbers of) {
       const int64_t seconds = secondsOf(of[0].text());
       // "99:59:59" stays as it came; "100:00:00" is 360000 seconds and is written as 4 days and 4
       // hours.
       return seconds < TWO_DIGITS * HOUR ? of[0].text() : waitText(seconds);
     }},
    {"waitMinutes", 2,
     [](Numbers of) {
       const int64_t seconds = secondsOf(of);
       // 5999 seconds are "99:59", but 6000 become "01:40:00".
       return seconds < TWO_DIGITS * MINUTE ? minutesText(seconds) : waitText(seconds);
     }},
};

}  // namespace

std::string numberText(double value, int digits) {
  const double unit = std::pow(10, digits);
  // With one digit 0.04 would round to 0, so it is written as "0.04" instead.
  if (value != 0 && std::abs(value) * unit < 0.5) return format("%.1g", value);  // something is not nothing
  std::string text = std::to_string(std::round(value * unit) / unit);
  // to_string writes six digits behind the point, so the cut never reaches the zeros of a whole
  // number: "50.000000" becomes "50." and then "50".
  text.erase(text.find_last_not_of('0') + 1);
  if (text.ends_with('.')) text.pop_back();
  return text;
}

std::string percentText(double percent, int digits) { return numberText(percent, digits) + "%"; }

std::string rangeText(double low, double high) { return numberText(low) + "-" + numberText(high); }

std::string shortText(int64_t count) {
  constexpr int64_t THOUSAND = 1000, MILLION = 1000000;
  if (count < 10 * THOUSAND) return std::to_string(count);
  // The division cuts off and does not round: 19999 shows 19 thousands. Millions begin at ten of
  // them, so 9999999 still shows 9999 thousands.
  return count < 10 * MILLION ? Localize_cns("THOUSANDS", count / THOUSAND) : Localize_cns("MILLIONS", count / MILLION);
}

std::string countText(int64_t count) { return "x" + std::to_string(count); }

std::string numeralText(int number) {
  constexpr const char* WORDS[] = {"YI", "ER", "SAN", "SI", "WU", "LIU", "QI", "BA", "JIU", "SHI"};
  return number >= 1 && number <= int(std::size(WORDS)) ? Localize_cns(WORDS[number - 1]) : std::to_string(number);
}

std::string roomText(size_t items) { return format("%d/%d", items, PACKET_PAGE_SIZE); }

std::string levelText(int64_t level) { return Localize_cns("LEVEL", level); }
std::string scoreText(int score) { return Localize_cns("EQUIP_SCORE_RAW") + ":" + std::to_string(score); }

// Some tables write the plus behind the name already.
std::string bonusText(std::string name, const std::string& amount) {
  // "Attack +" becomes "Attack". If nothing else is in the name, npos + 1 is 0 and all of it goes.
  name.erase(name.find_last_not_of("+ ") + 1);
  return name + "+" + amount;
}

std::string clockText(int64_t seconds) {
  seconds = std::max<int64_t>(seconds, 0);  // the server may be a second ahead of what its client takes for the time
  return format("%02d:%02d:%02d", seconds / HOUR, seconds % HOUR / MINUTE, seconds % MINUTE);
}

std::string daysLeftText(int64_t seconds) {
  const auto part = [](int64_t number) { return format("%02d", number); };
  // 264125 seconds are 3 days, 73 % 24 = 1 hour, 4402 % 60 = 22 minutes and 5 seconds. The parts
  // are passed as text to keep their leading zeros.
  return Localize_cns("GRADE_HIMI7", part(seconds / (24 * HOUR)), part(seconds / HOUR % 24),
                      part(seconds / MINUTE % 60), part(seconds % MINUTE));
}

// A negative wait takes the first branch, where clockText raises it to 0.
std::string waitText(int64_t seconds) { return seconds < 24 * HOUR ? clockText(seconds) : daysLeftText(seconds); }

std::string minutesText(int64_t seconds) { return format("%02d:%02d", seconds / MINUTE, seconds % MINUTE); }

std::tm onDevice(int64_t time) {
  // A copy is moved, so the engine's own clock keeps its zone.
  engine::LoopClock clock = Engine::current().clock;
  clock.moveHome();
  return clock.local(time);
}

Value dateOf(int64_t time) {
  const std::tm at = onDevice(time);
  // A tm counts years from 1900 and months from 0.
  return Value::list({at.tm_year + 1900, at.tm_mon + 1, at.tm_mday});
}

Value momentOf(int64_t time) {
  const std::tm at = onDevice(time);
  return Value::list({at.tm_year + 1900, at.tm_mon + 1, at.tm_mday, at.tm_hour, at.tm_min});
}

Value clockOf(int64_t seconds) { return Value::list({seconds / HOUR, seconds % HOUR / MINUTE, seconds % MINUTE}); }
Value minutesOf(int64_t seconds) { return Value::list({seconds / MINUTE, seconds % MINUTE}); }

Value partsOf(int64_t time, std::string_view parts) {
  const std::tm at = onDevice(time);
  Value::Items all;
  for (const char part : parts) {
    char text[8];
    const char pattern[] = {'%', part, '\0'};
    // The length comes from strftime, which returns 0 if a part does not fit into the buffer; that
    // part is then empty. As texts, "05" keeps its zero, and numberOf can still read it.
    all.emplace_back(std::string(text, std::strftime(text, sizeof text, pattern, &at)));
  }
  return Value::list(std::move(all));
}

// The pointer leads into the constant table, so nobody has to free it; an unknown name gives
// nullptr.
const Figure* figureNamed(std::string_view name) {
  const auto found = std::ranges::find(FIGURES, name, &Figure::name);
  return found == std::end(FIGURES) ? nullptr : found;
}

std::string weekdayText(int day) {
  constexpr const char* DAYS[] = {"ZHOUYI", "ZHOUER", "ZHOUSAN", "ZHOUSI", "ZHOUWU", "ZHOULIU", "ZHOURI"};
  // The day is an index once 1 is taken off, so it must lie between 1 and 7.
  return Localize_cns(DAYS[day - 1]);
}

std::string hoursText(std::string_view activity, int day) {
  const CalendarRow& row = calendarRow(activity);
  std::string text;
  const auto add = [&](const std::string& part) { text += (text.empty() ? "" : Localize_cns("DOUHAO")) + part; };
  // Day 0 takes all weekdays of the row. Days and times share one list, and add puts the separator
  // before each part but the first.
  for (const int each : day ? std::vector{day} : row.weekdays()) add(weekdayText(each));
  for (const Value& time : row.times.items()) add(time.text());
  return Localize_cns("SERVER_HOURS", text);
}
