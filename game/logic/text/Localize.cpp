#include "game/logic/text/Localize.h"

#include <cctype>

#include "engine/files/Files.h"
#include "game/logic/text/XmlConverter.h"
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
  for (const std::string& file : Engine::current().files.list("texts/", ".csv")) read(file);
}

void Texts::read(const std::string& file) {
  const auto text = Engine::current().files.read(file);
  if (!text) return;
  const CsvTable table = readCSVText(*text, 2, true);
  for (const CsvRow& row : table.rows()) {
    TextRecord record{.msg = withTokensEnded(row["msg"].text()),
                      .count = int(row["count"].whole(1)),
                      .priority = int(row["priority"].whole())};
    const Value& transform = row["transform"];
    for (size_t i = 0; i < transform.items().size(); ++i) record.transform[int(i) + 1] = transform[i];
    for (const auto& [name, value] : transform.names())  // "p101" holds the date pattern of position 2
      record.transform[int(readNumber(name.substr(1)).value_or(0))] = value;
    for (const Value& show : row["show"].items()) record.show.push_back(int(show.whole()));
    if (record.count <= 0) record.count = 1;
    records_.insert_or_assign(row["Id"].text(), std::move(record));
  }
}

const TextRecord* Texts::find(std::string_view key) const { return valueAt(records_, key); }

const TextRecord* Localize_info_cns(std::string_view key) { return Texts::getInstance().find(key); }
const TextRecord* Localize_netMsg_i(int resultCode) {
  return Localize_info_cns("RESULT_" + std::to_string(resultCode));
}

std::string Localize_cns(std::string_view key) {
  const TextRecord* record = Localize_info_cns(key);
  return record ? record->msg : std::string(key);
}
