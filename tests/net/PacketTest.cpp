/*
 * Checks that NetPackReader gives back what NetPackWriter wrote, value by value in the same order,
 * that long texts are cut at whole characters, and that reading beyond the end throws PacketError.
 */
#include <gtest/gtest.h>

#include "engine/net/Packet.h"

namespace engine {
namespace {

TEST(Packet, ReadsWhatWasWritten) {
  NetPackWriter writer;
  writer.WriteUShort(0x1234);
  writer.WriteChar(-1);
  writer.WriteInt(-2);
  writer.WriteInt64(INT64_MIN);
  writer.WriteFloat(0.5f);
  writer.WriteDouble(-0.1);
  writer.WriteBool(true);
  writer.WriteString1024("龙");
  writer.WriteString64k("");
  writer.WriteRawData("raw");
  EXPECT_EQ(writer.body().substr(0, 3), "\x34\x12\xff");  // the lower byte first

  NetPackReader reader(writer.body());
  EXPECT_EQ(reader.ReadUShort(), 0x1234);
  EXPECT_EQ(reader.ReadChar(), -1);
  EXPECT_EQ(reader.ReadInt(), -2);
  EXPECT_EQ(reader.ReadInt64(), INT64_MIN);
  EXPECT_EQ(reader.ReadFloat(), 0.5f);
  EXPECT_EQ(reader.ReadDouble(), -0.1);
  EXPECT_TRUE(reader.ReadBool());
  EXPECT_EQ(reader.ReadString1024(), "龙");
  EXPECT_EQ(reader.ReadString64k(), "");
  // Raw data carries no length, so the reader has to be told.
  EXPECT_EQ(reader.ReadRawData(3), "raw");
  EXPECT_EQ(reader.left(), 0u);
}

TEST(Packet, ALongTextIsCutBetweenCharacters) {
  std::string text = "x";
  while (text.size() < 2000) text += "龙";
  NetPackWriter writer;
  writer.WriteString1024(text);
  EXPECT_EQ(NetPackReader(writer.body()).ReadString1024(), text.substr(0, 1024));  // 1 + 341 * 3
  NetPackWriter shifted;
  // Without the x a cut at 1024 would split a character: 341 * 3 is 1023, and the next one would
  // end at 1026.
  shifted.WriteString1024(text.substr(1));
  EXPECT_EQ(NetPackReader(shifted.body()).ReadString1024().size(), 1023u);
}

TEST(Packet, AReadPastTheEndIsRefused) {
  EXPECT_THROW(NetPackReader("abc").ReadInt(), PacketError);
  EXPECT_THROW(NetPackReader("").ReadBool(), PacketError);
  // In two pieces, because the escape \x00 would otherwise go on with the f of "four", a hex
  // digit.
  EXPECT_THROW(NetPackReader("\x05\x00"
                             "four")
                   .ReadString64k(),
               PacketError);
  // Added to a position, SIZE_MAX would wrap around to a small number, so comparing such a sum
  // could not refuse this.
  EXPECT_THROW(NetPackReader("abc").ReadRawData(SIZE_MAX), PacketError);
}

}  // namespace
}  // namespace engine
