// A host delivers pictures, sounds, fonts, lists and tables to whoever plays on his realm, and he may mean ill.
// Whatever reads such files belongs into the list at the end: with a file that can be used, which is then damaged in
// many ways, and with small ones that claim to be huge. None may take long, or much memory.

#include <unistd.h>
#include <vorbis/codec.h>
#include <zip.h>
#include <zlib.h>

#include <ctime>
#include <fstream>
#include <random>

#include "engine/device/Vorbis.h"
#include "engine/draw/Pictures.h"
#include "engine/files/Files.h"
#include "engine/text/FontFile.h"
#include "engine/text/Fonts.h"
#include "launch/framework/csv.h"
#include "tests/TestClient.h"

using namespace engine;
using namespace std::literals;

namespace {

constexpr int DAMAGED = 150;                    // of each usable file
constexpr int MOST_SECONDS = 8, MOST_MB = 700;  // the sanitizers take several times as much as the game

std::string operator*(std::string_view text, size_t times) {
  std::string all;
  for (all.reserve(text.size() * times); times > 0; --times) all += text;
  return all;
}

std::string bigEndian(uint64_t number, int bytes) {
  std::string text;
  for (int i = bytes - 1; i >= 0; --i) text += char(number >> 8 * i);
  return text;
}

// --- the files

// Ogg Vorbis: packets of bits on pages.
struct Packet {
  explicit Packet(int kind = 0) {
    oggpack_writeinit(&bits);
    if (kind) put({{kind, 8}, {'v', 8}, {'o', 8}, {'r', 8}, {'b', 8}, {'i', 8}, {'s', 8}});
  }
  ~Packet() { oggpack_writeclear(&bits); }
  Packet(const Packet&) = delete;
  void put(std::initializer_list<std::pair<unsigned long, int>> numbers) {
    for (const auto& [number, size] : numbers) oggpack_write(&bits, number, size);
  }
  oggpack_buffer bits;
};

struct OggFile {
  OggFile() { ogg_stream_init(&stream, 7); }
  ~OggFile() { ogg_stream_clear(&stream); }
  void add(Packet& packet, int64_t time = 0, bool isLast = false) {
    ogg_packet ready{
        oggpack_get_buffer(&packet.bits), oggpack_bytes(&packet.bits), stream.packetno == 0, isLast, time, 0};
    ogg_stream_packetin(&stream, &ready);
    for (ogg_page page; ogg_stream_flush(&stream, &page);)
      bytes.append(reinterpret_cast<char*>(page.header), size_t(page.header_len))
          .append(reinterpret_cast<char*>(page.body), size_t(page.body_len));
  }
  ogg_stream_state stream;
  std::string bytes;
};

// So many packets of silence. Whatever follows the first 25 claims to be over before it begins, and each codebook may
// claim more entries than it has bits.
std::string vorbis(unsigned long rate, int packets, int books = 1, unsigned long entries = 2) {
  constexpr int BLOCK = 13;  // 8192 samples
  OggFile file;
  Packet about(1), comment(3), setup(5);
  about.put({{0, 32}, {1, 8}, {rate, 32}, {0, 32}, {0, 32}, {0, 32}, {BLOCK, 4}, {BLOCK, 4}, {1, 1}});
  comment.put({{0, 32}, {0, 32}, {1, 1}});
  setup.put({{books - 1, 8}});
  for (int book = 0; book < books; ++book) {
    const int size = std::bit_width(entries);
    setup.put({{0x564342, 24}, {1, 16}, {entries, 24}, {1, 1}, {size - 2, 5}, {entries, size}, {0, 4}});
  }
  setup.put({{0, 6}, {0, 16}});                                                     // times
  setup.put({{0, 6}, {1, 16}, {0, 5}, {0, 2}, {0, 4}});                             // a floor without parts
  setup.put({{0, 6}, {0, 16}, {0, 24}, {0, 24}, {0, 24}, {0, 6}, {0, 8}, {0, 4}});  // what is left beside it
  setup.put({{0, 6}, {0, 16}, {0, 1}, {0, 1}, {0, 2}, {0, 8}, {0, 8}, {0, 8}});     // how both go together
  setup.put({{0, 6}, {0, 1}, {0, 16}, {0, 16}, {0, 8}, {1, 1}});
  for (Packet* head : {&about, &comment, &setup}) file.add(*head);
  for (int at = 0; at < packets; ++at) {
    Packet silence;
    silence.put({{0, 8}});
    file.add(silence, int64_t(std::min(at, 25)) << (BLOCK - 1), at > 25);
  }
  return file.bytes;
}

std::string jpeg(unsigned char side, size_t scans, const std::string& before = "") {  // the side in 256 pixels
  const std::string half{char(side), '\0'};
  return "\xFF\xD8"s + before + "\xFF\xDB\0\x43\0"s + std::string(64, 1) + "\xFF\xC2\0\x0B\x08"s + half + half +
         "\1\1\x11\0\xFF\xC4\0\x14\0\1"s + std::string(16, 0) + "\xFF\xDA\0\x08\1\1\0\0\0\0"sv * scans + "\xFF\xD9";
}

// Behind a marker without a length stands the next one, 0xFFDB. Whoever takes that for a length finds another size.
std::string jpegOfTwoSizes() {
  std::string file = jpeg(50, 1, "\xFF\1");
  file.resize(4 + 0xFFDB);
  return file + "\xFF\xC0\0\x0B\x08\0\x08\0\x08\1\1\x11\0\xFF\xDA\0\x08\1\1\0\0\0\0\xFF\xD9"s;
}

std::string packed(const std::string& text) {
  std::string bytes(compressBound(text.size()), '\0');
  uLongf size = bytes.size();
  compress(reinterpret_cast<Bytef*>(bytes.data()), &size, reinterpret_cast<const Bytef*>(text.data()), text.size());
  return bytes.substr(0, size);
}

std::string chunk(const std::string& name, const std::string& holds) {
  return bigEndian(holds.size(), 4) + name + holds + bigEndian(engine::crc32(name + holds), 4);
}

// What comes first, in place of its size, is a chunk that nobody knows.
std::string pngOfTwoSizes() {
  constexpr int SIDE = 12'000;
  const auto size = [](int side) {
    return bigEndian(uint64_t(side), 4) + bigEndian(uint64_t(side), 4) + "\x08\0\0\0\0"s;
  };
  return "\x89PNG\r\n\x1A\n" + chunk("aaAa", size(8)) + chunk("IHDR", size(SIDE)) +
         chunk("IDAT", packed(std::string(size_t(SIDE) * (SIDE + 1), '\0'))) + chunk("IEND", "");
}

std::string png(size_t texts = 0) {  // each of them takes 8 MB once it is unpacked
  const TestFolder folder;
  writePng(folder.path + "a.png", {64, 64, std::vector<uint32_t>(64 * 64, 0xFF0000FF)});
  std::string file = Files(folder.path, folder.path).read("a.png").value_or("");
  if (!texts) return file;
  constexpr size_t HEAD = 33;
  return file.insert(HEAD, chunk("zTXt", "a\0\0"s + packed(std::string(7'900'000, 'x'))) * texts);
}

std::string package(const std::string& text) {
  const TestFolder folder;
  zip_t* zip = zip_open((folder.path + "a.zip").c_str(), ZIP_CREATE, nullptr);
  zip_file_add(zip, "inside.txt", zip_source_buffer(zip, text.data(), text.size(), 0), 0);
  zip_close(zip);
  return Files(folder.path, folder.path).read("a.zip").value_or("");
}

void put(std::string& file, size_t at, std::string_view bytes) {
  if (at + bytes.size() <= file.size()) file.replace(at, bytes.size(), bytes);
}

// A font of the system, and what a host can make of it.
struct Typeface {
  std::string file = Files("/usr/share/fonts/truetype/noto/", "").read("NotoSerif-Regular.ttf").value_or("");

  size_t table(std::string_view name) const {  // where it begins
    const size_t entry = file.find(name);
    size_t at = 0;
    for (size_t i = 8; i < 12 && entry != file.npos; ++i) at = at << 8 | uint8_t(file[entry + i]);
    return at;
  }
  std::string withHugeLetters() {
    put(file, table("head") + 18, "\0\x10"sv);  // they are a thousand units wide
    return file;
  }
  std::string withEndlessLetters() {  // each is made of the last one, twice
    const size_t letters = table("glyf"), places = table("loca");
    const bool isLong = file.at(table("head") + 51) != 0;
    for (int letter = 0; letter < 100; ++letter) {
      const int at = std::max(letter, 1) * 24;
      if (isLong)
        put(file, places + size_t(letter) * 4, std::string{0, 0, char(at >> 8), char(at)});
      else
        put(file, places + size_t(letter) * 2, std::string{char(at / 2 >> 8), char(at / 2)});
      const char last = char(letter - 1);
      if (letter)
        put(file, letters + size_t(at),
            "\xFF\xFF\0\0\0\0\0\0\0\0\0\x22\0"s + last + "\0\0\0\x02\0"s + last + "\0\0\0\0"s);
    }
    return file;
  }
};

// A hundred letters of one outline, which may call shared parts, and a table that puts other letters in their place.
constexpr int LETTERS = 100;
std::string fontOf(const std::string& outline, const std::vector<std::string>& parts, const std::string& exchange) {
  const auto index = [](const std::vector<std::string>& items) {
    std::string ends = bigEndian(1, 4), all;
    for (const std::string& item : items) ends += bigEndian((all += item).size() + 1, 4);
    return items.empty() ? "\0\0"s : bigEndian(items.size(), 2) + '\4' + ends + all;
  };
  const auto number = [](size_t value) { return '\x1D' + bigEndian(value, 4); };
  const std::string outlines = index(std::vector(LETTERS + 1, outline)), begin = "\1\0\4\4"s + index({"Slow"});
  const auto about = [&](size_t at) { return index({number(at) + '\x11' + number(0) + number(at) + '\x12'}); };
  const std::string shared = index({}) + index(parts);
  const std::string cff = begin + about(begin.size() + about(0).size() + shared.size()) + shared + outlines;

  const std::string none(64, '\0'), count = bigEndian(LETTERS + 1, 2);
  const std::pair<std::string, std::string> tables[] = {
      {"CFF ", cff},
      {"GSUB", exchange},
      {"cmap", bigEndian(1, 4) + bigEndian(3, 2) + bigEndian(10, 2) + bigEndian(12, 4) + bigEndian(12, 2) +
                   bigEndian(28, 6) + bigEndian(0, 4) + bigEndian(1, 4) + bigEndian(' ', 4) +
                   bigEndian(' ' + LETTERS - 1, 4) + bigEndian(1, 4)},
      {"head", "\0\1\0\0\0\1\0\0\0\0\0\0\x5F\x0F\x3C\xF5\0\0\x03\xE8"s + none.substr(0, 34)},
      {"hhea", "\0\1\0\0\x03\x20\xFF\x38"s + none.substr(0, 26) + bigEndian(1, 2)},
      {"hmtx", bigEndian(500, 2) + none.substr(0, 2) + std::string(2 * LETTERS, '\0')},
      {"maxp", "\0\0\x50\0"s + count},
  };
  std::string list = "OTTO" + bigEndian(std::size(tables), 2) + none.substr(0, 6), all;
  for (const auto& [name, table] : tables) {
    list +=
        name + bigEndian(0, 4) + bigEndian(12 + 16 * std::size(tables) + all.size(), 4) + bigEndian(table.size(), 4);
    all += table + none.substr(0, -table.size() % 4);
  }
  return list + all;
}

// A font of parts that call others again and again.
std::string fontOfSlowLetters() {
  constexpr int DEPTH = 10, CALLS = 20;
  const auto call = [](int part) { return std::string{char(32 + part), 29}; };
  std::vector<std::string> parts{"\x8B\x0C\x12\x0B"};
  for (int i = 1; i < DEPTH; ++i) parts.push_back(call(i - 1) * CALLS + '\x0B');
  return fontOf(call(DEPTH - 1) + '\x0E', parts, "");
}

// A font that puts three hundred letters in place of each.
std::string fontOfManyLetters() {
  constexpr size_t MANY = 300, HEAD = 10;
  const std::string one = bigEndian(1, 2), none = bigEndian(0, 2);
  const std::string scripts = one + "DFLT" + bigEndian(8, 2) + bigEndian(4, 2) + none + none + "\xFF\xFF" + one + none,
                    features = one + "ccmp" + bigEndian(8, 2) + none + one + none,
                    lookups = one + bigEndian(4, 2) + bigEndian(2, 2) + none + one + bigEndian(8, 2),
                    which = bigEndian(2, 2) + one + one + bigEndian(LETTERS, 2) + none,
                    instead = bigEndian(MANY, 2) + one * MANY;
  const size_t places = 6 + 2 * LETTERS;
  std::string letters = one + bigEndian(places, 2) + bigEndian(LETTERS, 2);
  for (size_t i = 0; i < LETTERS; ++i) letters += bigEndian(places + which.size() + i * instead.size(), 2);
  return fontOf("\x0E", {},
                one + none + bigEndian(HEAD, 2) + bigEndian(HEAD + scripts.size(), 2) +
                    bigEndian(HEAD + scripts.size() + features.size(), 2) + scripts + features + lookups + letters +
                    which + instead * LETTERS);
}

// --- the readers

struct Reader {
  const char* name;
  std::string usable;
  std::vector<std::string> boastful;
  std::function<bool(const std::string& file)> isRead;
};

struct DeliveredTest : testing::Test, TestEngine {
  DeliveredTest() { engine.files.addSearchPath(folder.path); }
  std::string write(const std::string& bytes, const char* ending) {
    const std::string name = std::to_string(++files_) + ending;
    engine.files.write(folder.path + name, bytes);
    return name;
  }

  // It takes neither long nor much memory, whatever comes of it.
  void expectModest(const Reader& reader, const std::string& file, const std::string& which) {
    std::ofstream("/proc/self/clear_refs") << 5;  // forgets how much memory this program has taken at most
    const auto mostMb = [] {
      std::ifstream status("/proc/self/status");
      std::string word;
      int kb = 0;
      while (status >> word && word != "VmHWM:") {
      }
      status >> kb;
      return kb / 1024;
    };
    const int before = mostMb();
    const std::clock_t begin = std::clock();
    alarm(20 * MOST_SECONDS);  // ends this program where it would never come back
    reader.isRead(file);
    alarm(0);
    EXPECT_LT((std::clock() - begin) / CLOCKS_PER_SEC, MOST_SECONDS) << reader.name << ", " << which;
    EXPECT_LT(mostMb() - before, MOST_MB) << reader.name << ", " << which;
  }

  int files_ = 0;
};

// Each letter of such a font alone is as modest as any. But a long text is not, and a host also writes the question
// with which a player leaves his realm.
TEST_F(DeliveredTest, AFontThatMakesHundredsOfLettersOfOneIsLeftOut) {
  const std::string words = "Leave the game? "s * 8'000;
  const Font& font = engine.fonts.named("ht_24_cc");
  const float width = engine.fonts.width(font, "Leave");
  const auto isShown = [&](const std::string& file) {
    const std::string path = folder.path + write(file, ".ttf");
    EXPECT_TRUE(isModestFont(path));
    engine.fonts.open(path);
    std::vector<Sprite> letters;
    engine.fonts.title(letters, font, words, {640, 50}, {});
    engine.fonts.fitting(font, words, 300, true);
    return !letters.empty();
  };
  const Reader reader{"font", "", {}, isShown};
  expectModest(reader, fontOfManyLetters(), "many letters of one");
  EXPECT_TRUE(logged("too many letters"));
  EXPECT_EQ(engine.fonts.width(font, "Leave"), width) << "the system's take their place";
}

TEST_F(DeliveredTest, NoFileTakesLongOrMuchMemory) {
  const auto isTable = [](const std::string& file) {
    try {
      return !parseCsv(file, 2, true, true).rows().empty();
    } catch (const Fault&) {
      return false;
    }
  };
  const auto isList = [this](const std::string& file) {
    engine.pictures.removeAreas();
    return engine.pictures.loadAreas(write(file, ".xml")) && engine.pictures.area("coin1");
  };
  const auto isFont = [this](const std::string& file) {
    const std::string path = folder.path + write(file, ".ttf");
    if (!isModestFont(path)) return false;
    engine.fonts.open(path);
    std::vector<Sprite> letters;
    engine.fonts.line(letters, engine.fonts.named("ht_60_lc_stroke"), "The quick brown fox", {}, {});
    engine.fonts.letters(engine.fonts.named("ht_60_lc_stroke"), "jumps");
    return true;
  };
  const auto isPackage = [this](const std::string& file) {
    const std::string name = write(file, ".zip");
    const bool isRead = engine.files.addPackage(name) && engine.files.read("inside.txt");
    engine.files.removePackage(name);
    return isRead;
  };
  std::string hugeInside = package("text");
  put(hugeInside, hugeInside.rfind("PK\1\2") + 24, "\0\0\0\x7F"sv);

  const Reader readers[] = {
      {"sound",
       vorbis(44100, 25),
       {vorbis(1, 25), vorbis(96000, 300'000), vorbis(44100, 25, 256, 1 << 22)},
       [](const std::string& file) { return !soundFrom(file).empty(); }},
      {"music",
       vorbis(44100, 25),
       {vorbis(1, 25), vorbis(44100, 25, 256, 1 << 22), vorbis(44100, 25) + vorbis(44100, 25, 256, 1 << 22)},
       [](const std::string& file) { return !musicFrom(file).empty(); }},
      {"PNG", png(), {png(150), pngOfTwoSizes()}, [](const std::string& file) { return readBitmap(file).has_value(); }},
      {"JPEG",
       jpeg(1, 1),
       {jpeg(16, 20'000), jpeg(255, 1), jpegOfTwoSizes()},
       [](const std::string& file) { return readBitmap(file).has_value(); }},
      {"list of pictures",
       R"(<images file="a.png"><area name="coin" w="9" h="9" pictures="4"/></images>)",
       {"<images>" + R"(<area name="a" pictures="256"/>)"sv * 100'000 + "</images>", "<a/>"sv * 8'000'000,
        "<images><area pictures=\"256\" name=\"" + "a"sv * 4'000'000 + "\"/></images>"},
       isList},
      {"table",
       "about\nId_kn,Name_s,Prizes_t,Cost_f1\n1,\"a sword\",\"{1,2},{3,4}\",a*2+1\n2,@@a@@,,1\n",
       {"\nA_kn,B_s\n" + std::string(32'000'000, ','), "\nA_s\n" + std::string(4'000'000, '@'),
        "\nA_t\n\"" + "1,"sv * 16'000'000 + "\"", "\nA_kn\n" + "1\n"sv * 16'000'000},
       isTable},
      {"font",
       Typeface().file,
       {Typeface().withHugeLetters(), Typeface().withEndlessLetters(), fontOfSlowLetters()},
       isFont},
      {"package", package("text"), {hugeInside}, isPackage},
  };

  std::mt19937 dice(1);
  for (const Reader& reader : readers) {
    if (reader.usable.empty()) continue;  // a system without that font
    EXPECT_TRUE(reader.isRead(reader.usable)) << reader.name;
    for (size_t i = 0; i < reader.boastful.size(); ++i)
      expectModest(reader, reader.boastful[i], "boastful " + std::to_string(i));
    for (int i = 0; i < DAMAGED; ++i) {
      std::string file = reader.usable;
      for (int changes = 1 + i % 5; changes > 0; --changes) file[dice() % file.size()] = char(dice());
      if (i % 10 == 0) file.resize(dice() % file.size());
      expectModest(reader, file, "damaged " + std::to_string(i));
    }
  }
}

}  // namespace
