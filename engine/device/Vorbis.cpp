#include "engine/device/Vorbis.h"

#include <vorbis/codec.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstdlib>

#include "engine/device/Sounds.h"

namespace engine {
namespace {

constexpr long SLOWEST = 8000, FASTEST = 96000;  // samples a second
constexpr long MOST_IN_BOOKS = 1 << 17;          // numbers; encoders make half as many
constexpr long LONGEST_SOUND = 30;               // seconds

// A codebook of a few bytes can claim gigabytes. All other lists that are made for a file are no longer than these.
bool areBooksModest(const ogg_packet& head) {
  oggpack_buffer bits;
  oggpack_readinit(&bits, head.packet, int(head.bytes));
  oggpack_adv(&bits, 7 * 8);  // what kind of head it is
  long left = MOST_IN_BOOKS;
  for (long books = oggpack_read(&bits, 8) + 1; books > 0; --books) {
    oggpack_adv(&bits, 24);
    const long width = oggpack_read(&bits, 16), entries = oggpack_read(&bits, 24);
    if (width <= 0 || entries <= 0 || (left -= width * entries) < 0) return false;
    if (oggpack_read(&bits, 1)) {  // how many there are of each length
      oggpack_adv(&bits, 5);
      for (long at = 0, more; at < entries; at += more)
        if ((more = oggpack_read(&bits, std::bit_width(size_t(entries - at)))) < 0) return false;
    } else {
      const bool hasGaps = oggpack_read(&bits, 1) != 0;
      for (long at = 0; at < entries; ++at)
        if (!hasGaps || oggpack_read(&bits, 1)) oggpack_adv(&bits, 5);
    }
    const long kind = oggpack_read(&bits, 4);
    if (kind <= 0) continue;
    oggpack_adv(&bits, 64);
    const long size = oggpack_read(&bits, 4) + 1;
    oggpack_adv(&bits, 1);
    long numbers = width * entries;
    if (kind == 1)  // the entries are all combinations of these numbers
      for (numbers = 1; std::pow(numbers + 1, width) <= double(entries);) ++numbers;
    for (; numbers > 0; --numbers) oggpack_adv(&bits, int(size));
  }
  return true;
}

// A file's first stream, packet by packet.
class Stream {
 public:
  explicit Stream(std::string_view file) {
    ogg_sync_init(&pages_);
    vorbis_info_init(&info);
    vorbis_comment_init(&comment_);
    std::copy(file.begin(), file.end(), ogg_sync_buffer(&pages_, long(file.size())));
    ogg_sync_wrote(&pages_, long(file.size()));
  }
  ~Stream() {
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&decoder);
    vorbis_comment_clear(&comment_);
    vorbis_info_clear(&info);
    ogg_stream_clear(&packets_);
    ogg_sync_clear(&pages_);
  }
  Stream(const Stream&) = delete;

  bool next(ogg_packet& packet) {
    for (;;) {
      int found;
      while ((found = ogg_stream_packetout(&packets_, &packet)) < 0) {  // something is missing before it
      }
      if (found) return true;
      ogg_page page;
      while ((found = ogg_sync_pageout(&pages_, &page)) < 0) {
      }
      if (!found) return false;
      if (!packets_.body_data) ogg_stream_init(&packets_, ogg_page_serialno(&page));
      ogg_stream_pagein(&packets_, &page);
    }
  }

  // Three packets stand before the sound. Each is handed on before it is forgotten.
  template <class Use>
  bool readHeads(Use use) {
    ogg_packet head;
    for (int number = 1; number <= 3; ++number) {
      if (!next(head) || (number == 3 && !areBooksModest(head)) ||
          vorbis_synthesis_headerin(&info, &comment_, &head) != 0 || info.channels < 1 || info.channels > 2 ||
          info.rate < SLOWEST || info.rate > FASTEST)
        return false;
      use(number, head);
    }
    return vorbis_synthesis_init(&decoder, &info) == 0 && vorbis_block_init(&decoder, &block) == 0;
  }

  vorbis_info info;
  vorbis_dsp_state decoder{};
  vorbis_block block{};

 private:
  ogg_sync_state pages_;
  ogg_stream_state packets_{};
  vorbis_comment comment_;
};

// Writes a stream.
class Pages {
 public:
  Pages() { ogg_stream_init(&packets_, 1); }
  ~Pages() { ogg_stream_clear(&packets_); }
  Pages(const Pages&) = delete;

  void add(ogg_packet packet) {
    ogg_stream_packetin(&packets_, &packet);
    take(ogg_stream_pageout);
  }
  void endPage() { take(ogg_stream_flush); }

  std::string file;

 private:
  void take(int (*next)(ogg_stream_state*, ogg_page*)) {
    for (ogg_page page; next(&packets_, &page);)
      file.append(reinterpret_cast<const char*>(page.header), size_t(page.header_len))
          .append(reinterpret_cast<const char*>(page.body), size_t(page.body_len));
  }
  ogg_stream_state packets_;
};

void addEmptyComment(Pages& to) {
  vorbis_comment none;
  vorbis_comment_init(&none);
  ogg_packet packet;
  vorbis_commentheader_out(&none, &packet);
  to.add(packet);
  std::free(packet.packet);
  vorbis_comment_clear(&none);
}

}  // namespace

std::string soundFrom(std::string_view file) {
  Stream stream(file);
  if (!stream.readHeads([](int, const ogg_packet&) {})) return {};
  const int channels = stream.info.channels;
  long left = LONGEST_SOUND * stream.info.rate;  // to unpack: a file can have all of it cut off again
  Samples samples;
  for (ogg_packet packet; left > 0 && stream.next(packet);) {
    if (vorbis_synthesis(&stream.block, &packet) == 0) {
      vorbis_synthesis_blockin(&stream.decoder, &stream.block);
      left -= vorbis_info_blocksize(&stream.info, int(stream.block.W)) / 2;
    }
    float** heard;
    while (const int count = vorbis_synthesis_pcmout(&stream.decoder, &heard)) {
      for (int at = 0; at < count; ++at)
        for (int channel = 0; channel < channels; ++channel) samples.push_back(heard[channel][at]);
      vorbis_synthesis_read(&stream.decoder, count);
    }
  }
  return samples.empty() ? "" : wavFile(samples, channels, int(stream.info.rate));
}

// The mixer unpacks music bit by bit, and holds up all that is heard as long as it looks for the next bit. So it gets a
// file whose times are true, without marks to repeat a moment for ever.
std::string musicFrom(std::string_view file) {
  Stream stream(file);
  Pages pages;
  const auto copyHead = [&pages](int number, const ogg_packet& head) {
    number == 2 ? addEmptyComment(pages) : pages.add(head);
    if (number != 2) pages.endPage();
  };
  if (!stream.readHeads(copyHead)) return {};
  long before = 0;
  int64_t time = 0;
  for (ogg_packet packet; stream.next(packet);) {
    if (vorbis_synthesis_trackonly(&stream.block, &packet) != 0) continue;
    const long length = vorbis_info_blocksize(&stream.info, int(stream.block.W));
    const int64_t start = time;
    if (before) time += (before + length) / 4;
    before = length;
    if (packet.e_o_s) time = std::clamp<int64_t>(packet.granulepos, start, time);  // it may end within its last packet
    packet.granulepos = time;
    pages.add(packet);
    if (packet.e_o_s) break;  // whatever follows would be unpacked, and never heard
  }
  pages.endPage();
  // Where a second stream seems to begin, the mixer would believe its heads.
  const bool isOne = pages.file.find("\1vorbis") == pages.file.rfind("\1vorbis");
  return isOne && time >= stream.info.rate ? pages.file : "";
}

}  // namespace engine
