/*
 * Evaluates the arithmetic of a table's cell while parsing it, and reads list and literal cells
 * into Values. Both parsers share Reader, a cursor that skips blanks and moves only forward.
 * Formula goes down from comparison through sum, product and signedPower to atom; each level calls
 * the tighter one and computes at once, without building a tree. For lists, entries and entry call
 * each other as braces nest. Text that does not parse to its end raises a Fault that quotes the
 * whole cell.
 */
#include <algorithm>
#include <cmath>

#include "engine/core/Format.h"
#include "launch/framework/csv.h"

namespace {

// Bounds the recursion, so that a deeply nested cell fails instead of exhausting the stack. A
// plain number in a formula reaches depth 2 and each pair of parentheses adds 2: 24 pairs fit, the
// 25th fails.
constexpr int DEEPEST = 50;

// The point belongs to a word, so "1.5" and "math.floor" are each read in one piece.
bool isWordSign(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '.'; }

// Reads from the left; what does not parse is a programming error of the table.
class Reader {
 public:
  explicit Reader(std::string_view text) : text_(text), rest_(text) {}

  // On a mismatch only blanks are consumed, so callers can try one sign after another. A longer
  // sign has to be tried before its own beginning.
  bool take(std::string_view sign) {
    blanks();
    if (!rest_.starts_with(sign)) return false;
    rest_.remove_prefix(sign.size());
    return true;
  }
  void need(std::string_view sign) {
    if (!take(sign)) fail();
  }
  bool atEnd() {
    blanks();
    return rest_.empty();
  }
  char next() {
    blanks();
    return rest_.empty() ? '\0' : rest_[0];
  }
  // Empty where no word sign follows. The result is a view into the cell's text and owns nothing.
  std::string_view word() {
    blanks();
    const size_t length = std::find_if_not(rest_.begin(), rest_.end(), isWordSign) - rest_.begin();
    const std::string_view word = rest_.substr(0, length);
    rest_.remove_prefix(length);
    return word;
  }
  // After "0x" a final e is a hexadecimal digit, so the plus in "0x1e+5" stays an addition.
  double number() {
    std::string_view digits = word();
    // "1e+5": the sign belongs to the number
    if (!digits.empty() && (digits.back() | 32) == 'e' && !digits.starts_with("0x") &&
        (rest_.starts_with('+') || rest_.starts_with('-'))) {
      rest_.remove_prefix(1);
      const size_t more = word().size();
      // For "1e+5" the view grows from "1e" to 2 + 1 + 1 = 4 characters, without a copy.
      digits = {digits.data(), digits.size() + 1 + more};
    }
    const auto value = readNumber(digits);
    if (!value) fail();
    return *value;
  }
  // To be called only when a quote comes next. The same quote must close the text; the other kind
  // is plain inside it. After a backslash, n gives a line break and any other character itself, so
  // an escaped quote does not end the text.
  std::string quoted() {
    const char quote = next();
    rest_.remove_prefix(1);
    std::string text;
    while (!rest_.empty() && rest_[0] != quote) {
      if (rest_[0] == '\\' && rest_.size() > 1) {
        rest_.remove_prefix(1);
        text += rest_[0] == 'n' ? '\n' : rest_[0];
      } else {
        text += rest_[0];
      }
      rest_.remove_prefix(1);
    }
    if (rest_.empty()) fail();
    rest_.remove_prefix(1);
    return text;
  }
  [[noreturn]] void fail() const { throw Fault("a cell does not parse: " + std::string(text_)); }

  // Holds one level for as long as it lives, so each way out of the function gives it back.
  struct Depth {
    explicit Depth(Reader& reader) : reader(reader) {
      if (++reader.depth_ > DEEPEST) reader.fail();
    }
    ~Depth() { --reader.depth_; }
    Reader& reader;
  };

 private:
  void blanks() {
    while (!rest_.empty() && std::isspace(static_cast<unsigned char>(rest_[0]))) rest_.remove_prefix(1);
  }
  // The whole text stays for the message of fail; only the rest shrinks.
  std::string_view text_, rest_;
  int depth_ = 0;
};

class Formula {
 public:
  Formula(std::string_view text, double a, double b, double c) : read_(text), parameters_{a, b, c} {}

  // Good for one call, as it uses up the text. "1 < 2 < 3" fails here: one comparison is taken and
  // "< 3" is left over.
  double value() {
    const double result = comparison();
    if (!read_.atEnd()) read_.fail();
    return result;
  }

 private:
  // Gives 1 or 0 when a sign follows. "<=" is tried before "<", which would otherwise take its
  // first character and leave "=" to the sum.
  double comparison() {
    const Reader::Depth depth(read_);
    const double left = sum();
    if (read_.take("<=")) return left <= sum();
    if (read_.take(">=")) return left >= sum();
    if (read_.take("==")) return left == sum();
    if (read_.take("~=")) return left != sum();
    if (read_.take("<")) return left < sum();
    if (read_.take(">")) return left > sum();
    return left;
  }
  // The loop groups from the left: 10 - 4 - 3 is 3.
  double sum() {
    double value = product();
    for (;;) {
      if (read_.take("+"))
        value += product();
      else if (read_.take("-"))
        value -= product();
      else
        return value;
    }
  }
  double product() {
    double value = signedPower();
    for (;;) {
      if (read_.take("*"))
        value *= signedPower();
      else if (read_.take("/"))
        value = divided(value, signedPower());
      else if (read_.take("%"))
        value = remainder(value, signedPower());
      else
        return value;
    }
  }
  // A zero divisor gives 0 here and in remainder, not infinity or NaN.
  static double divided(double a, double b) { return b == 0 ? 0 : a / b; }
  // Rounds the quotient down, so the result takes the divisor's sign: -7 % 3 is -7 - (-3) * 3 = 2.
  static double remainder(double a, double b) { return b == 0 ? 0 : a - std::floor(a / b) * b; }
  // The minus binds looser than the power and powers group from the right: -2^2 is -4, 2^3^2 is
  // 2^9 = 512, and 2^-1 is 0.5.
  double signedPower() {
    const Reader::Depth depth(read_);
    if (read_.take("-")) return -signedPower();
    const double base = atom();
    return read_.take("^") ? std::pow(base, signedPower()) : base;
  }
  double atom() {
    if (read_.take("(")) {
      const double value = comparison();
      read_.need(")");
      return value;
    }
    // Numbers must be tried before names, because a word may start with a digit or a point too.
    if (std::isdigit(static_cast<unsigned char>(read_.next())) || read_.next() == '.') return read_.number();
    std::string_view name = read_.word();
    if (name.starts_with("math.")) name.remove_prefix(5);
    if (name == "a" || name == "b" || name == "c") return parameters_[name[0] - 'a'];
    if (name == "true" || name == "false") return name == "true";
    return call(name);
  }
  // At least one argument is required, so given is not empty below. Those after the first count
  // only for min and max.
  double call(std::string_view name) {
    read_.need("(");
    std::vector<double> given{comparison()};
    while (read_.take(",")) given.push_back(comparison());
    read_.need(")");
    if (name == "min") return *std::min_element(given.begin(), given.end());
    if (name == "max") return *std::max_element(given.begin(), given.end());
    if (name == "abs") return std::abs(given[0]);
    if (name == "floor") return std::floor(given[0]);
    if (name == "ceil") return std::ceil(given[0]);
    // A negative argument counts as 0, so no NaN arises.
    if (name == "sqrt") return std::sqrt(std::max(0.0, given[0]));
    read_.fail();
  }

  Reader read_;
  double parameters_[3];
};

Value entry(Reader& read);

// Stops before the end sign and leaves it to the caller. [key] = value and word = value go to the
// names, the rest to the items: in [4] = 2, x = 1, 7 only 7 is an item.
Value entries(Reader& read, char end) {
  const Reader::Depth depth(read);
  Value list = Value::list({});
  while (read.next() != end) {
    const char first = read.next();
    if (read.take("[")) {
      const Value key = entry(read);
      read.need("]");
      read.need("=");
      list.names()[key.isText() ? key.text() : engine::format("%s", key)] = entry(read);
    } else if (std::isalpha(static_cast<unsigned char>(first)) || first == '_') {
      const std::string word(read.word());
      // Only the "=" tells a name from a bare word, and a bare word may only be true or false.
      if (read.take("="))
        list.names()[word] = entry(read);
      else if (word == "true" || word == "false")
        list.items().push_back(word == "true");
      else
        read.fail();
    } else {
      list.items().push_back(entry(read));
    }
    // A separator may also follow the last entry, but none may be missing between two.
    if (!read.take(",") && !read.take(";") && read.next() != end) read.fail();
  }
  return list;
}

Value entry(Reader& read) {
  const char first = read.next();
  if (read.take("{")) {
    Value list = entries(read, '}');
    read.need("}");
    return list;
  }
  if (first == '"' || first == '\'') return read.quoted();
  if (read.take("-")) return numberValue(-read.number());
  if (!std::isalpha(static_cast<unsigned char>(first))) return numberValue(read.number());
  const std::string_view word = read.word();
  if (word != "true" && word != "false") read.fail();
  return word == "true";
}

}  // namespace

// Doubles hold whole numbers exactly up to 2^53, a little above this limit. So 3.0 becomes the
// integer 3, while 2.5, infinity and NaN stay floating.
Value numberValue(double number) {
  constexpr double LARGEST_EXACT = 9e15;
  return number == std::trunc(number) && std::abs(number) < LARGEST_EXACT ? Value(int64_t(number)) : Value(number);
}

double evaluateFormula(std::string_view text, double a, double b, double c) { return Formula(text, a, b, c).value(); }

Value readList(std::string_view text) {
  Reader read(text);
  // The outer list has no braces: its end is the '\0' that next gives when the text is used up. An
  // empty cell is an empty list.
  Value list = entries(read, '\0');
  if (!read.atEnd()) read.fail();
  return list;
}

// Takes exactly one entry: "1, 2" fails here, where readList gives two items.
Value readLiteral(std::string_view text) {
  Reader read(text);
  Value value = entry(read);
  if (!read.atEnd()) read.fail();
  return value;
}
