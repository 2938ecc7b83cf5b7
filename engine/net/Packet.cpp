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

std::string_view take(std::string_view& rest, size_t count) {
  if (count > rest.size()) throw PacketError();
  const std::string_view taken = rest.substr(0, count);
  rest.remove_prefix(count);
  return taken;
}

template <class T>
T get(std::string_view& rest) {
  T value;
  std::memcpy(&value, take(rest, sizeof value).data(), sizeof value);
  return value;
}

void putText(std::string& body, std::string_view text) {
  put(body, static_cast<uint16_t>(text.size()));
  body += text;
}

}  // namespace

void PacketWriter::WriteChar(int8_t value) { put(body_, value); }
void PacketWriter::WriteUChar(uint8_t value) { put(body_, value); }
void PacketWriter::WriteShort(int16_t value) { put(body_, value); }
void PacketWriter::WriteUShort(uint16_t value) { put(body_, value); }
void PacketWriter::WriteInt(int32_t value) { put(body_, value); }
void PacketWriter::WriteUInt(uint32_t value) { put(body_, value); }
void PacketWriter::WriteInt64(int64_t value) { put(body_, value); }
void PacketWriter::WriteFloat(float value) { put(body_, value); }
void PacketWriter::WriteDouble(double value) { put(body_, value); }
void PacketWriter::WriteBool(bool value) { put(body_, static_cast<uint8_t>(value)); }
void PacketWriter::WriteString1024(std::string_view text) { putText(body_, firstSigns(text, SHORT_TEXT)); }
void PacketWriter::WriteString64k(std::string_view text) { putText(body_, firstSigns(text, LONG_TEXT)); }
void PacketWriter::WriteRawData(std::string_view bytes) { body_ += bytes; }

int8_t PacketReader::ReadChar() { return get<int8_t>(rest_); }
uint8_t PacketReader::ReadUChar() { return get<uint8_t>(rest_); }
int16_t PacketReader::ReadShort() { return get<int16_t>(rest_); }
uint16_t PacketReader::ReadUShort() { return get<uint16_t>(rest_); }
int32_t PacketReader::ReadInt() { return get<int32_t>(rest_); }
uint32_t PacketReader::ReadUInt() { return get<uint32_t>(rest_); }
int64_t PacketReader::ReadInt64() { return get<int64_t>(rest_); }
float PacketReader::ReadFloat() { return get<float>(rest_); }
double PacketReader::ReadDouble() { return get<double>(rest_); }
bool PacketReader::ReadBool() { return get<uint8_t>(rest_) != 0; }
std::string PacketReader::ReadString1024() { return ReadString64k(); }
std::string PacketReader::ReadString64k() { return ReadRawData(get<uint16_t>(rest_)); }
std::string PacketReader::ReadRawData(size_t count) { return std::string(take(rest_, count)); }

}  // namespace engine
