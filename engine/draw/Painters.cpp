/*
 * Hands pictures to threads and collects what they finish. Requests wait in queues under one
 * mutex, which the threads let go of while they paint, unpack or free memory. Each request gets a
 * number from one counter, and its result lies in painted_ under that number until take() fetches
 * it. Results of work under way during forget() still arrive, so the receiver has to ignore
 * numbers that it no longer knows.
 */
#include "engine/draw/Painters.h"

#include <SDL_thread.h>
#include <zlib.h>

#include <algorithm>
#include <exception>

#include "engine/core/Log.h"

namespace engine {
namespace {

constexpr int MOST_PAINTERS = 3;
constexpr auto LONGEST_WAIT = std::chrono::milliseconds(500);  // for real art, before others are painted in its place
constexpr size_t MOST_LAID_BY = 64 << 20;                      // bytes; a delivered list may name pictures without end

// Painted pictures are plain: they shrink to a twentieth, and are unpacked in a twentieth of the time to paint them.
std::string pack(const Bitmap& bitmap) {
  const uLong size = uLong(bitmap.pixels.size() * sizeof(uint32_t));
  // The worst case; compress2 then puts the true length into `packed`.
  uLongf packed = compressBound(size);
  std::string bytes(packed, '\0');
  compress2(reinterpret_cast<Bytef*>(bytes.data()), &packed, reinterpret_cast<const Bytef*>(bitmap.pixels.data()), size,
            Z_BEST_SPEED);
  bytes.resize(packed);
  bytes.shrink_to_fit();
  return bytes;
}

// The bytes do not tell the picture's size, so w and h must be those it was packed with.
Bitmap unpack(const std::string& bytes, int w, int h) {
  Bitmap bitmap{w, h, std::vector<uint32_t>(size_t(w) * h)};
  uLongf size = uLongf(bitmap.pixels.size() * sizeof(uint32_t));
  uncompress(reinterpret_cast<Bytef*>(bitmap.pixels.data()), &size, reinterpret_cast<const Bytef*>(bytes.data()),
             uLong(bytes.size()));
  return bitmap;
}

}  // namespace

Painters::Painters(Pictures& pictures) : pictures_(pictures), letters_(pictures.letters) {
  const int others = int(std::thread::hardware_concurrency()) - 1;  // one core is the loop's
  const auto start = [this](void (Painters::*work)()) {
    threads_.emplace_back([this, work] {
      (this->*work)();
      SDL_TLSCleanup();  // of what SDL said last on this thread, such as that a file is damaged
    });
  };
  // Eight cores give three of these, two give one, and so does an unknown count of 0. The two
  // threads below come on top.
  for (int i = 0; i < std::clamp(others, 1, MOST_PAINTERS); ++i) start(&Painters::paintAsked);
  start(&Painters::paintAhead);
  start(&Painters::unpackFiles);
  // Asks for memory at once through memory(), so it needs the mutex ready.
  pictures_.paintWith(this);
}

Painters::~Painters() {
  // This may call forget(), which takes the mutex, so it has to happen before the lock below.
  pictures_.paintWith(nullptr);
  {
    const std::lock_guard lock(mutex_);
    // Set under the lock, or a thread between its check and its sleep would miss the wake-up and
    // join() would wait forever.
    ending_ = true;
  }
  wanted_.notify_all();
  for (std::thread& thread : threads_) thread.join();
}

int Painters::ask(Painting painting) {
  const std::lock_guard lock(mutex_);
  asked_.push_back({++lastNumber_, std::move(painting)});
  // Threads with different conditions share this signal; waking one alone might reach one that has
  // nothing to do.
  wanted_.notify_all();
  return lastNumber_;
}

int Painters::ask(Part part) {
  const std::lock_guard lock(mutex_);
  parts_.push_back({++lastNumber_, std::move(part)});
  wanted_.notify_all();
  return lastNumber_;
}

// The numbers must be sorted, as they are found by binary search.
void Painters::hurry(const std::vector<int>& numbers) {
  const std::lock_guard lock(mutex_);
  const auto isWaitedFor = [&](const auto& asked) { return std::ranges::binary_search(numbers, asked.number); };
  std::ranges::stable_partition(parts_, isWaitedFor);
  const auto now = std::chrono::steady_clock::now();
  for (AskedPart& each : parts_)
    if (isWaitedFor(each) && now - each.since > LONGEST_WAIT && !std::exchange(each.isLate, true))
      asked_.push_back({each.number, each.part.painting, false});
  std::ranges::stable_partition(asked_, isWaitedFor);
  wanted_.notify_all();
}

std::vector<Painters::Painted> Painters::take(std::chrono::nanoseconds patience) {
  std::unique_lock lock(mutex_);
  finished_.wait_for(lock, patience, [this] { return !painted_.empty(); });
  return std::exchange(painted_, {});
}

void Painters::forget() {
  const std::lock_guard lock(mutex_);
  asked_.clear();
  parts_.clear();
  painted_.clear();
  // Makes unpackFiles() read its file again, even if the next part lies on the same one.
  ++forgotten_;
}

void Painters::destroy(std::vector<Bitmap> bitmaps) {
  const std::lock_guard lock(mutex_);
  std::ranges::move(bitmaps, std::back_inserter(waste_));
  wanted_.notify_all();
}

// Hands over what was made for an earlier call and orders the next.
std::vector<uint32_t> Painters::memory(size_t pixels) {
  const std::lock_guard lock(mutex_);
  wantedMemory_ = pixels;
  wanted_.notify_all();
  return std::exchange(memory_, {});
}

void Painters::prepare(std::vector<Painting> paintings) {
  const std::lock_guard lock(mutex_);
  ahead_ = std::move(paintings);
  // Taken from the back, so the first in the caller's order is painted first.
  std::ranges::reverse(ahead_);
  wanted_.notify_all();
}

void Painters::paintAsked() {
  std::unique_lock lock(mutex_);
  for (;;) {
    wanted_.wait(lock, [this] { return ending_ || !asked_.empty() || !waste_.empty() || wantedMemory_; });
    if (ending_) return;
    // Memory is dealt with only when no picture is asked for.
    if (asked_.empty()) {
      std::vector<Bitmap> waste = std::exchange(waste_, {});
      const size_t pixels = std::exchange(wantedMemory_, 0);
      lock.unlock();
      waste.clear();
      // Filling it with zeros makes the system hand over the memory here; clear() drops the
      // contents and keeps the room.
      std::vector<uint32_t> memory(pixels);
      memory.clear();
      lock.lock();
      // After mere waste there is nothing new, and memory that is ready must not be lost.
      if (pixels) memory_ = std::move(memory);
      continue;
    }
    const Asked next = std::move(asked_.front());
    asked_.pop_front();
    const auto known = laidBy_.find(next.painting);
    const Packed packed = known == laidBy_.end() ? nullptr : known->second;
    lock.unlock();
    Bitmap bitmap = packed ? unpack(*packed, next.painting.w, next.painting.h) : paint(next.painting);
    lock.lock();
    painted_.push_back({next.number, std::move(bitmap), next.isLast});
    finished_.notify_one();
  }
}

// One file after the other, for large ones take much memory. Many parts lie on one.
void Painters::unpackFiles() {
  std::string file;
  unsigned forgotten = 0;
  Bitmap whole;
  std::unique_lock lock(mutex_);
  for (;;) {
    wanted_.wait(lock, [this] { return ending_ || !parts_.empty(); });
    if (ending_) return;
    const auto [number, part, since, isLate] = parts_.front();
    const bool isKnown = part.file == file && forgotten == forgotten_;  // other files may have come since
    forgotten = forgotten_;
    lock.unlock();
    if (!isKnown) {
      file = part.file;
      // Lets go of the last file before the next is read, so that two large ones do not take
      // memory together.
      whole = {};
      if (const auto bytes = part.read()) whole = readBitmap(*bytes).value_or(Bitmap{});
    }
    const bool isDamaged = whole.pixels.empty();
    const Painting& painting = part.painting;
    Bitmap bitmap = isDamaged ? paint(painting) : cut(whole, part.x, part.y, painting.w, painting.h);
    lock.lock();
    // By number, since hurry() may have changed the order or forget() emptied the queue meanwhile.
    std::erase_if(parts_, [&](const AskedPart& each) { return each.number == number; });
    painted_.push_back({number, std::move(bitmap), true, isDamaged ? part.file : ""});
    finished_.notify_one();
  }
}

void Painters::paintAhead() {
  SDL_SetThreadPriority(SDL_THREAD_PRIORITY_LOW);
  std::unique_lock lock(mutex_);
  for (;;) {
    wanted_.wait(lock, [this] { return ending_ || !ahead_.empty(); });
    if (ending_) return;
    // Checked before painting, so the last picture may go past the limit.
    if (laidBytes_ > MOST_LAID_BY) {
      ahead_.clear();
      continue;
    }
    const Painting next = std::move(ahead_.back());
    ahead_.pop_back();
    if (laidBy_.contains(next)) continue;
    lock.unlock();
    auto packed = std::make_shared<const std::string>(pack(paint(next)));
    lock.lock();
    laidBytes_ += packed->size();
    laidBy_.emplace(next, std::move(packed));
  }
}

// A motif that fails leaves its picture clear, as it would on the loop's thread.
Bitmap Painters::paint(const Painting& painting) const try {
  // An exception that left a thread's function would end the program.
  return paintStandIn(painting, letters_);
} catch (const std::exception& fault) {
  log(LogLevel::Error, painting.name + ": " + fault.what());
  return {painting.w, painting.h, std::vector<uint32_t>(size_t(painting.w) * painting.h)};
}

}  // namespace engine
