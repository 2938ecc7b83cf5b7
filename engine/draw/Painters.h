#pragma once

#include <chrono>
#include <condition_variable>
#include <deque>
#include <map>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/draw/Pictures.h"

namespace engine {

// Paint pictures on other cores, as long as they are there. Their threads know what a picture is to show, the motifs,
// and the letters for its words; of the client they see nothing. All functions are for the loop's thread.
class Painters {
 public:
  explicit Painters(Pictures& pictures);
  ~Painters();  // they finish what they are at
  Painters(const Painters&) = delete;

  struct Painted {
    int number;
    Bitmap bitmap;
    bool isLast = true;   // false: the real picture follows
    std::string damaged;  // the file that it should have come from
  };
  int ask(Painting painting);  // gives the number that it will come with
  // A part of a picture file. When the file takes long, or cannot be used, `painting` is painted.
  struct Part {
    std::string file;
    std::function<std::optional<std::string>()> read;
    int x, y;
    Painting painting;
  };
  int ask(Part part);
  void hurry(const std::vector<int>& numbers);                        // somebody waits for these
  std::vector<Painted> take(std::chrono::nanoseconds patience = {});  // what has been finished
  void forget();                                                      // nobody wants any more what was asked for
  void destroy(std::vector<Bitmap> bitmaps);                          // large ones take a while
  // Memory for so many pixels, all of it written to already: the system takes as long to hand it over as it takes to
  // paint there. Empty while there is none yet.
  std::vector<uint32_t> memory(size_t pixels);
  // Whenever nobody waits, one of them paints these and lays them by, packed: then they come quickly.
  void prepare(std::vector<Painting> paintings);

 private:
  using Packed = std::shared_ptr<const std::string>;
  struct Asked {
    int number;
    Painting painting;
    bool isLast = true;
  };
  struct AskedPart {
    int number;
    Part part;
    std::chrono::steady_clock::time_point since = std::chrono::steady_clock::now();
    bool isLate = false;
  };
  void paintAsked();
  void unpackFiles();
  void paintAhead();
  Bitmap paint(const Painting& painting) const;

  Pictures& pictures_;
  const Lettering letters_;
  std::mutex mutex_;  // of all that follows
  std::condition_variable wanted_, finished_;
  std::deque<Asked> asked_;
  std::deque<AskedPart> parts_;
  unsigned forgotten_ = 0;  // how often
  std::vector<Painted> painted_;
  std::vector<Bitmap> waste_;
  std::vector<uint32_t> memory_;  // for the next one to ask
  size_t wantedMemory_ = 0;
  std::vector<Painting> ahead_;  // the last comes first
  std::map<Painting, Packed> laidBy_;
  size_t laidBytes_ = 0;
  int lastNumber_ = 0;
  bool ending_ = false;
  std::vector<std::thread> threads_;
};

}  // namespace engine
