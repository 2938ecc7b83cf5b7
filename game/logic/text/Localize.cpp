#include "game/logic/text/Localize.h"

#include <cctype>

#include "engine/files/Files.h"
#include "game/logic/text/XmlConverter.h"
#include "launch/framework/Log.h"
#include "launch/framework/csv.h"

namespace {

// "#lime%d" filled with 24 must not become the token "#lime24".
std::string withTokensEnded(std::string text) {
  for (size_t at = text.find('%'); at != text.npos; at = text.find('%', at + 2)) {
    size_t from = at;
    while (from > 0 && (std::isalnum(static_cast<unsigned char>(text[from - 1])) || text[from - 1] == '_')) --from;
    if (from < at && from > 0 && text[from - 1] == '#') text.insert(at, 1, XmlConverter::TOKEN_END);
  }
  return text;
}

}  // namespace

Texts::Texts() {
  constexpr int TIP = 2;  // how a result shows, when its row does not say it
  for (const std::string& file : Engine::current().files.list("texts/", ".csv")) read(file, {});
  for (const std::string& file : Engine::current().files.list("results/", ".csv")) read(file, {TIP});
}

void Texts::read(const std::string& file, const std::vector<int>& show) {
  const auto text = Engine::current().files.read(file);
  if (!text) return;
  const CsvTable table = readCSVText(*text, 2, true);
  for (const CsvRow& row : table.rows()) {
    TextRecord record{.msg = withTokensEnded(row["msg"].text()),
                      .show = show,
                      .count = std::max(int(row["count"].whole(1)), 1),
                      .priority = int(row["priority"].whole())};
    const Value& transform = row["transform"];
    for (size_t i = 0; i < transform.items().size(); ++i) record.transform[int(i) + 1] = transform[i];
    for (const auto& [name, value] : transform.names())  // "p101" holds the date pattern of position 2
      record.transform[int(readNumber(name.substr(1)).value_or(0))] = value;
    if (!row["show"].items().empty()) record.show.clear();
    for (const Value& output : row["show"].items()) record.show.push_back(int(output.whole()));
    const std::string& key = row["Id"].text();
    const int code = int(row["code"].whole());
    if (code && !results_.emplace(code, key).second) Log::Error("%s: %s has the number of another result", file, key);
    if (!records_.emplace(key, std::move(record)).second)
      Log::Error("%s: the key %s is in another file too", file, key);
  }
}

const TextRecord* Texts::result(int code) const {
  const std::string* key = valueAt(results_, code);
  return key ? find(*key) : nullptr;
}

const TextRecord* Texts::find(std::string_view key) const { return valueAt(records_, key); }

const TextRecord* Localize_info_cns(std::string_view key) { return Texts::getInstance().find(key); }
const TextRecord* Localize_netMsg_i(int resultCode) { return Texts::getInstance().result(resultCode); }

std::string Localize_cns(std::string_view key) {
  const TextRecord* record = Localize_info_cns(key);
  if (!record) Log::Error("there is no text %s", key);
  return record ? record->msg : std::string(key);
}

std::string fillText(std::string_view key, std::span<const Value> values) {
  const std::string text = Localize_cns(key);
  if (countPlaceholders(text) > values.size()) Log::Error("the text %s wants more than %d values", key, values.size());
  return formatList(text, values);
}
