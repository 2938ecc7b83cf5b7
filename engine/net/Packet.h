#pragma once

#include <cstdint>
#include <exception>
#include <string>
#include <string_view>

namespace engine {

// One packet's body: numbers in little-endian order, texts behind their length in 16 bits.
class NetPackWriter {
 public:
  void WriteChar(int8_t value);
  void WriteUChar(uint8_t value);
  void WriteShort(int16_t value);
  void WriteUShort(uint16_t value);
  void WriteInt(int32_t value);
  void WriteUInt(uint32_t value);
  void WriteInt64(int64_t value);
  void WriteFloat(float value);
  void WriteDouble(double value);
  void WriteBool(bool value);
  void WriteString1024(std::string_view text);  // cut to its limit, between characters
  void WriteString64k(std::string_view text);
  void WriteRawData(std::string_view bytes);

  const std::string& body() const { return body_; }

 private:
  std::string body_;
};

// Reads what a NetPackWriter wrote. A read past the end raises PacketError, so that the receiver drops the packet.
struct PacketError : std::exception {
  const char* what() const noexcept override { return "it is too short"; }
};

class NetPackReader {
 public:
  explicit NetPackReader(std::string_view body) : rest_(body) {}
  int8_t ReadChar();
  uint8_t ReadUChar();
  int16_t ReadShort();
  uint16_t ReadUShort();
  int32_t ReadInt();
  uint32_t ReadUInt();
  int64_t ReadInt64();
  float ReadFloat();
  double ReadDouble();
  bool ReadBool();
  std::string ReadString1024();
  std::string ReadString64k();
  std::string ReadRawData(size_t count);
  size_t left() const { return rest_.size(); }

 private:
  std::string_view rest_;
};

}  // namespace engine
