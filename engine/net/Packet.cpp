/*
 * Turns values into the bytes of a packet and back. The writer's methods append to one string
 * through put() and putText(); the reader's cut the same bytes from the front of a view through
 * take(). Nothing in the bytes tells the type of a value, so reads must follow the order and types
 * of the writes.
 */
#include "engine/net/Packet.h"

#include <bit>
#include <cstring>

#include "engine/core/Text.h"

namespace engine {
namespace {

static_assert(std::endian::native == std::endian::little, "packets are little-endian as written here");

constexpr size_t SHORT_TEXT = 1024, LONG_TEXT = 0xFFFF;

template <class T>
void put(std::string& body, T value) {
  body.append(reinterpret_cast<const char*>(&value), sizeof value);
}

// Compares before it cuts, so a read that fails leaves `rest` as it was. Every read passes through
// here.
std::string_view take(std::string_view& rest, size_t count) {
  if (count > rest.size()) throw PacketError();
  const std::string_view taken = rest.substr(0, count);
  rest.remove_prefix(count);
  return taken;
}

template <class T>
T get(std::string_view& rest) {
  T value;
  // Copied because a number may begin at any byte of the packet, where a direct access could be
  // misaligned.
  std::memcpy(&value, take(rest, sizeof value).data(), sizeof value);
  return value;
}

// The text must have at most 65,535 bytes, or the cast shortens the length and the reader loses
// its place; the callers cut it before. "abc" becomes 03 00 61 62 63.
void putText(std::string& body, std::string_view text) {
  put(body, static_cast<uint16_t>(text.size()));
  body += text;
}

}  // namespace

void NetPackWriter::WriteChar(int8_t value) { put(body_, value); }
void NetPackWriter::WriteUChar(uint8_t value) { put(body_, value); }
void NetPackWriter::WriteShort(int16_t value) { put(body_, value); }
void NetPackWriter::WriteUShort(uint16_t value) { put(body_, value); }
void NetPackWriter::WriteInt(int32_t value) { put(body_, value); }
void NetPackWriter::WriteUInt(uint32_t value) { put(body_, value); }
void NetPackWriter::WriteInt64(int64_t value) { put(body_, value); }
void NetPackWriter::WriteFloat(float value) { put(body_, value); }
void NetPackWriter::WriteDouble(double value) { put(body_, value); }
void NetPackWriter::WriteBool(bool value) { put(body_, static_cast<uint8_t>(value)); }
void NetPackWriter::WriteString1024(std::string_view text) { putText(body_, firstSigns(text, SHORT_TEXT)); }
void NetPackWriter::WriteString64k(std::string_view text) { putText(body_, firstSigns(text, LONG_TEXT)); }
void NetPackWriter::WriteRawData(std::string_view bytes) { body_ += bytes; }

int8_t NetPackReader::ReadChar() { return get<int8_t>(rest_); }
uint8_t NetPackReader::ReadUChar() { return get<uint8_t>(rest_); }
int16_t NetPackReader::ReadShort() { return get<int16_t>(rest_); }
uint16_t NetPackReader::ReadUShort() { return get<uint16_t>(rest_); }
int32_t NetPackReader::ReadInt() { return get<int32_t>(rest_); }
uint32_t NetPackReader::ReadUInt() { return get<uint32_t>(rest_); }
int64_t NetPackReader::ReadInt64() { return get<int64_t>(rest_); }
float NetPackReader::ReadFloat() { return get<float>(rest_); }
double NetPackReader::ReadDouble() { return get<double>(rest_); }
bool NetPackReader::ReadBool() { return get<uint8_t>(rest_) != 0; }
// The limit of 1024 holds for writing alone: a longer text is read whole.
std::string NetPackReader::ReadString1024() { return ReadString64k(); }
std::string NetPackReader::ReadString64k() { return ReadRawData(get<uint16_t>(rest_)); }
// Raw bytes carry no length, so the caller has to know the count. The result is a copy and may
// outlive the packet.
std::string NetPackReader::ReadRawData(size_t count) { return std::string(take(rest_, count)); }

}  // namespace engine
