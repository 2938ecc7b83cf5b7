#include "rules/Letters.h"

#include <hb.h>

#include <algorithm>

#include "engine/core/Text.h"

namespace {

constexpr char32_t FIRST_ACCENT = 0x300, LAST_PLAIN = 0x7F;  // most letters need no look into the tables

hb_unicode_funcs_t* unicode() { return hb_unicode_funcs_get_default(); }
hb_script_t scriptOf(char32_t sign) { return hb_unicode_script(unicode(), sign); }
auto kindOf(char32_t sign) { return hb_unicode_general_category(unicode(), sign); }
int placeOf(char32_t accent) {  // above or below; 0: a letter
  return accent < FIRST_ACCENT ? 0 : int(hb_unicode_combining_class(unicode(), accent));
}

// The plain sign in place of one that is only wider, longer or bent.
char32_t plainOf(char32_t sign) {
  if (sign >= 0xFF01 && sign <= 0xFF5E) sign = sign - 0xFF01 + '!';
  if (sign <= LAST_PLAIN) return sign == '`' ? '\'' : sign;
  constexpr std::u32string_view APOSTROPHES = U"\u02B9\u02BB\u02BC\u02BD\u02C8\u02CA\u02CB\u2032\u2035";
  if (APOSTROPHES.find(sign) != APOSTROPHES.npos) return '\'';
  switch (kindOf(sign)) {
    case HB_UNICODE_GENERAL_CATEGORY_SPACE_SEPARATOR: return ' ';
    case HB_UNICODE_GENERAL_CATEGORY_DASH_PUNCTUATION: return '-';
    case HB_UNICODE_GENERAL_CATEGORY_INITIAL_PUNCTUATION:
    case HB_UNICODE_GENERAL_CATEGORY_FINAL_PUNCTUATION:
    case HB_UNICODE_GENERAL_CATEGORY_MODIFIER_SYMBOL: return '\'';
    default: return sign;
  }
}

bool isAccent(char32_t sign) {
  const auto kind = kindOf(sign);
  return kind == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK || kind == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK ||
         kind == HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK;
}

// Chinese, Japanese and whole Korean signs look like no letter of an alphabet, and often stand beside one.
bool standsBesideAll(char32_t sign) {
  return (sign >= 0x3041 && sign <= 0x30FF) || (sign >= 0x3400 && sign <= 0x9FFF) || (sign >= 0xAC00 && sign <= 0xD7A3);
}

// Joins letters with their accents. An accent that is left makes no letter with the one before it.
std::u32string joined(const std::u32string& letters) {
  std::u32string whole;
  for (const char32_t sign : letters) {
    hb_codepoint_t both = 0;
    if (!whole.empty() && hb_unicode_compose(unicode(), whole.back(), sign, &both))
      whole.back() = both;
    else
      whole += sign;
  }
  return whole;
}

// Accents that stand where no language has them. In Thai alone some stay apart from their letter: a vowel over or under
// it, and a tone above both.
bool hasStrayAccents(const std::u32string& whole) {
  constexpr char32_t FIRST_TONE = 0xE47;
  enum { LETTER, VOWEL, TONE } last = TONE;
  for (const char32_t sign : whole) {
    const bool isThai = scriptOf(sign) == HB_SCRIPT_THAI;
    const auto now = !isAccent(sign) ? LETTER : sign < FIRST_TONE ? VOWEL : TONE;
    if (now != LETTER && (!isThai || now <= last)) return true;
    last = now == LETTER && !isThai ? TONE : now;
  }
  return false;
}

// Phonetic letters, and pairs that look like two others. All else that people write in Latin has accents.
bool isRare(char32_t letter) {
  constexpr std::u32string_view PAIRS = U"ĳĲŀĿŉ", WRITTEN = U"əƏ";
  constexpr char32_t LAST = 0x17E;
  if (scriptOf(letter) != HB_SCRIPT_LATIN) return false;
  return letter > LAST ? WRITTEN.find(letter) == WRITTEN.npos : PAIRS.find(letter) != PAIRS.npos;
}

}  // namespace

std::string_view takeSign(std::string_view& rest) {
  const std::string_view sign = rest.substr(0, engine::signLength(rest));
  rest.remove_prefix(sign.size());
  return sign;
}

char32_t codeOf(std::string_view sign) {
  constexpr char32_t SHORTEST[] = {0, 0, 0x80, 0x800, 0x10000};  // what would fit into fewer bytes is no text either
  const auto first = uint8_t(sign[0]);
  const size_t length = first < 0x80 ? 1 : first >= 0xF0 ? 4 : first >= 0xE0 ? 3 : 2;
  if (sign.size() != length || (first >= 0x80 && first < 0xC0) || first >= 0xF8) return NO_TEXT;
  char32_t code = length == 1 ? first : first & (0x7F >> length);
  for (const char byte : sign.substr(1)) code = code << 6 | (uint8_t(byte) & 0x3F);
  const bool isHalf = code >= 0xD800 && code < 0xE000;
  return code < SHORTEST[length] || isHalf || code > 0x10FFFF ? NO_TEXT : code;
}

std::u32string spelt(std::string_view text) {
  constexpr size_t LONGEST = 400;  // bytes: no name has as many, and each is held against everybody's
  text = text.substr(0, LONGEST);
  std::u32string letters;
  while (!text.empty()) {
    hb_codepoint_t letter = plainOf(codeOf(takeSign(text))), accent = 0;
    if (letter == ' ' && letters.ends_with(U' ')) continue;
    const size_t at = letters.size();
    while (letter > LAST_PLAIN && hb_unicode_decompose(unicode(), letter, &letter, &accent))
      if (accent) letters.insert(at, 1, accent);
    letters.insert(at, 1, letter);
  }
  for (auto from = letters.begin(); from != letters.end();) {  // those above and below come in any order
    const auto to = std::find_if(from + 1, letters.end(), [](char32_t sign) { return !placeOf(sign); });
    std::stable_sort(from, to, [](char32_t one, char32_t other) { return placeOf(one) < placeOf(other); });
    from = to;
  }
  return letters;
}

bool hasOddLetters(std::string_view text) {
  constexpr std::u32string_view LIKE_ANOTHER[] = {U"\u0E40\u0E40", U"\u0E4D"};  // Thai has one sign for each
  const std::u32string letters = spelt(text);
  const auto isIn = [&](std::u32string_view signs) { return letters.find(signs) != letters.npos; };
  return std::ranges::any_of(letters, &isRare) || std::ranges::any_of(LIKE_ANOTHER, isIn) ||
         hasStrayAccents(joined(letters));
}

bool mixesAlphabets(std::string_view text) {
  hb_script_t ofWord = HB_SCRIPT_COMMON;
  for (const char32_t sign : joined(spelt(text))) {
    const hb_script_t script = scriptOf(sign);
    if (standsBesideAll(sign) || script == HB_SCRIPT_INHERITED || (sign >= '0' && sign <= '9')) continue;
    if (script != HB_SCRIPT_COMMON && ofWord != HB_SCRIPT_COMMON && script != ofWord) return true;
    ofWord = script;
  }
  return false;
}

std::string withoutPiles(std::string_view text) {
  constexpr int MOST = 3;  // on a letter, in any language
  std::string flat;
  for (int accents = 0; !text.empty();) {
    const std::string_view sign = takeSign(text);
    accents = isAccent(codeOf(sign)) ? accents + 1 : 0;
    if (accents <= MOST) flat += sign;
  }
  return flat;
}
