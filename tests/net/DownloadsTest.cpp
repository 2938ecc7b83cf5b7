/*
 * Runs downloads against HTTP servers on this machine and checks what ends up in the update
 * folder. A test usually lists files by size and checksum, makes a downloader for a server's
 * address, offers it paths and enables it. Transfers then go on beside the test, but their results
 * count only once the fixture's until() has delivered them, so every wait for a downloader goes
 * through it.
 */
#include <gtest/gtest.h>

#include "engine/core/Loop.h"
#include "engine/files/Files.h"
#include "engine/net/Downloads.h"
#include "engine/net/Network.h"
#include "tests/TestFolder.h"
#include "tests/Until.h"
#include "tests/net/CountingServer.h"

namespace engine {
namespace {

struct DownloadsTest : testing::Test {
  DownloadsTest() {
    loop.clock.stop(0);
    // Lets files.read() find by its plain path what a downloader has put into the update folder.
    files.addSearchPath(update);
  }
  // Each round hands over what the network has got, then moves the stopped clock by 0.02 and ticks
  // the loop.
  bool until(const std::function<bool()>& happened) {
    return ::until(happened, [this] {
      network.deliver();
      loop.clock.advance(0.02);
      loop.tick();
    });
  }
  void define(const std::string& path, const std::string& bytes) { downloads.define(path, crc32(bytes), bytes.size()); }

  // The order matters: downloads uses files and network, and network uses loop. Destruction runs
  // the other way round, so the folder goes last.
  TestFolder folder;
  const std::string update = folder.path + "writable/update/";
  Loop loop;
  Files files{folder.path + "bundle/", folder.path + "writable/"};
  Network network{loop};
  Downloads downloads{files, network};
};

TEST_F(DownloadsTest, KnowsWhichLocalCopiesAreOutOfDate) {
  const std::string large(5'000'000, 'x');
  std::string spoilt = large;
  // One byte differs and the size stays the same, so only the checksum can tell this copy from the
  // listed file.
  spoilt[4'000'000] = 'y';
  files.write(update + "same", "abc");
  files.write(update + "other", "abd");
  files.write(update + "longer", "abcd");
  files.write(update + "large", large);
  files.write(update + "spoilt", spoilt);

  downloads.setChecking(true);
  const auto downloader = downloads.make("http://127.0.0.1:1/", update);
  struct Row {
    const char* path;
    const std::string& bytes;
    bool defined, offered;
  };
  const std::string abc = "abc";
  // A small copy that differs makes define() return false at once. The large spoilt one passes
  // define() and is found out only by offer(), which then accepts it for download.
  const Row rows[] = {{"same", abc, true, false},   {"other", abc, false, true},   {"longer", abc, false, true},
                      {"missing", abc, true, true}, {"large", large, true, false}, {"spoilt", large, true, true}};
  for (const Row& row : rows)
    EXPECT_EQ(downloads.define(row.path, crc32(row.bytes), row.bytes.size()), row.defined) << row.path;
  for (const Row& row : rows) EXPECT_EQ(downloader->offer(row.path), row.offered) << row.path;
  EXPECT_FALSE(downloader->offer("missing"));  // already accepted
  EXPECT_FALSE(downloader->offer("unlisted"));
  // These are other, longer, missing and spoilt; the two refused offers add nothing.
  EXPECT_EQ(downloader->total(), 4);

  // The copy on the disk is still "abd", but with checking off define() does not object to it.
  downloads.setChecking(false);
  EXPECT_TRUE(downloads.define("other", crc32(abc), 3));
}

TEST_F(DownloadsTest, FinishedMeansOnTheDiskAsListed) {
  const std::string large(9'000'000, 'z');
  std::atomic<int> tries = 0;
  std::atomic<bool> isMended = false;
  CountingServer server([&](const std::string& path) {
    if (path == "/a/large") return HttpServer::found(large);
    // The name has to arrive percent-encoded: 龙 as its three UTF-8 bytes, the space as %20, and #
    // as %23, since a bare # would begin a fragment.
    if (path == "/%E9%BE%99%20%231.txt") return HttpServer::found("dragon");
    if (path == "/empty") return HttpServer::found("");
    if (path == "/second") return ++tries < 2 ? HttpServer::status("503 Busy") : HttpServer::found("second");
    if (path == "/wrong") return HttpServer::found("wrong");
    if (path == "/late" && isMended) return HttpServer::found("late");
    if (path == "/late") return HttpServer::status("503 Busy");
    return HttpServer::status("404 Not Found");
  });
  const std::map<std::string, std::string> listed = {{"a/large", large},   {"龙 #1.txt", "dragon"}, {"empty", ""},
                                                     {"second", "second"}, {"wrong", "right"},      {"late", "late"}};
  const auto downloader = downloads.make(server.address(), update);
  uint64_t sum = 0;
  // "older", "wrong" and "right" all have five bytes, so their size gives nothing away. This copy
  // must outlive the failed download.
  files.write(update + "wrong", "older");
  downloads.setChecking(true);
  for (const auto& [path, bytes] : listed) {
    define(path, bytes);
    EXPECT_TRUE(downloader->offer(path));
    sum += bytes.size();
  }
  EXPECT_EQ(downloader->totalBytes(), sum);
  downloader->setEnabled(true);
  // Four of the six finish, "second" at its second try, while "wrong" and "late" fail. Waiting for
  // the sum ends whichever way each file goes.
  ASSERT_TRUE(until([&] { return downloader->finished() + downloader->failed() == 6; }));
  EXPECT_EQ(downloader->failed(), 2);
  EXPECT_EQ(server.asked("/wrong"), 3);

  isMended = true;
  downloader->retry();
  // Now "late" is the fifth; waiting for six would never end, because "wrong" stays as it is.
  ASSERT_TRUE(until([&] { return downloader->finished() == 5; }));
  EXPECT_EQ(server.asked("/wrong"), 3);  // the list would have to be another one
  EXPECT_TRUE(downloader->isOutdated());
  EXPECT_EQ(downloader->bytes(), sum - listed.at("wrong").size());
  size_t count = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(update)) count += entry.is_regular_file();
  // Five fetched files and the older copy of "wrong" make six. A partial file left beside them
  // would raise the count.
  EXPECT_EQ(count, listed.size());  // no halves are left
  for (const auto& [path, bytes] : listed) EXPECT_EQ(files.read(path) == bytes, path != "wrong") << path;
  EXPECT_EQ(files.read("wrong"), "older");
}

// The second answer begins with something else: only who keeps the first half gets the file.
TEST_F(DownloadsTest, WhatCameBeforeTheLineBrokeNeedNotComeAgain) {
  const std::string half(3'000'000, 'a'), rest(2'000'000, 'b');
  CountingServer server([&](const std::string&) {
    // The whole length comes again, so the client has to pass over the first 3,000,000 bytes; the
    // question marks in its file would break the checksum.
    if (server.asked("/large") > 1) return HttpServer::found(std::string(half.size(), '?') + rest);
    // Promises 5,000,000 bytes and ends after 3,000,000.
    return "HTTP/1.1 200 OK\r\nContent-Length: 5000000\r\n\r\n" + half;
  });
  define("large", half + rest);
  auto downloader = downloads.make(server.address(), update);
  downloader->offer("large");
  downloader->setEnabled(true);
  ASSERT_TRUE(until([&] { return downloader->finished() == 1; }));
  EXPECT_EQ(server.asked("/large"), 2);
}

TEST_F(DownloadsTest, AnEndlessAnswerIsCutOffAtTheListedSize) {
  // Without a Content-Length the client cannot know beforehand that too much is coming; it has to
  // count while it receives.
  HttpServer server([](const std::string&) { return "HTTP/1.1 200 OK\r\n\r\n" + std::string(50'000'000, 'x'); });
  const std::string file = folder.path + "endless";
  std::optional<Network::Answer> got;
  network.fetch(server.address(), file, 1000, {[&](const Network::Answer& answer) { got = answer; }});
  ASSERT_TRUE(until([&] { return got.has_value(); }));
  EXPECT_GT(got->code, 0);
  EXPECT_LE(std::filesystem::file_size(file), 1000u);
}

TEST_F(DownloadsTest, ManySmallFilesDoNotWaitForFrames) {
  // Twenty is more than two rounds, so that many cannot be sent between two frames unless new
  // transfers begin without one.
  constexpr int FILES = 1000, A_FRAME = 20;  // a round of transfers has eight
  std::atomic<int> sent = 0;
  HttpServer server([&](const std::string& path) {
    ++sent;
    return HttpServer::found(path);
  });
  const auto downloader = downloads.make(server.address(), update);
  for (int i = 0; i < FILES; ++i) {
    define(std::to_string(i), "/" + std::to_string(i));
    downloader->offer(std::to_string(i));
  }
  downloader->setEnabled(true);
  // Calls the global until() without a step, so nothing is delivered or ticked while it waits.
  const auto goesOnAlone = [&] {  // as long as the next frame takes
    // Near the end fewer are left: with 990 finished, 1010 is cut to 1000, which the server can
    // still reach.
    const int enough = std::min(downloader->finished() + A_FRAME, FILES);
    return ::until([&] { return sent >= enough; });
  };
  // Also stops as soon as the transfers stall; the count below then tells a stall from the end.
  EXPECT_TRUE(until([&] { return !goesOnAlone() || downloader->finished() == FILES; }));
  EXPECT_EQ(downloader->finished(), FILES);
}

TEST_F(DownloadsTest, AMissingFileIsFetchedOnDemand) {
  CountingServer server([](const std::string&) { return HttpServer::found("late"); });
  define("late.txt", "late");
  downloads.setOnDemand(downloads.make(server.address(), update));
  // The first read finds nothing but sets off the transfer. The reads repeated in until() must not
  // ask the server again.
  EXPECT_EQ(files.read("late.txt"), std::nullopt);
  EXPECT_EQ(files.read("unlisted.txt"), std::nullopt);
  EXPECT_TRUE(until([&] { return files.read("late.txt") == "late"; }));
  EXPECT_EQ(server.asked("/unlisted.txt"), 0);
  EXPECT_EQ(server.asked("/late.txt"), 1);
}

TEST_F(DownloadsTest, MayEndInTheMiddle) {
  CountingServer server([](const std::string&) { return std::string(); });
  define("slow", "slow");
  auto downloader = downloads.make(server.address(), update);
  downloader->offer("slow");
  downloader->setEnabled(true);
  ASSERT_TRUE(until([&] { return server.asked("/slow") == 1; }));
  // The request has reached the server, but its result may not have been delivered yet. Giving
  // everything up here must leave neither a busy network nor a partial file.
  downloads.clear();
  downloader.reset();
  EXPECT_FALSE(network.isBusy());
  EXPECT_FALSE(std::filesystem::exists(update + "slow.new"));
}

}  // namespace
}  // namespace engine
