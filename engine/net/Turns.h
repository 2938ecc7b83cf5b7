#pragma once

#include <chrono>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace engine {

// Who is heard next, when several have said something: whoever has taken least of the listener's time of late. So the
// others do not feel it when somebody asks for a lot, and whoever is alone waits for nobody.
class Turns {
 public:
  using Clock = std::chrono::steady_clock;
  explicit Turns(std::function<Clock::time_point()> now = &Clock::now) : now_(std::move(now)) {}

  // A home is one more speaker: however many live there, they cost the other homes no more than one would.
  class Speaker {
   public:
    void take(double seconds, Clock::time_point now);
    double taken(Clock::time_point now) const;  // half of it is forgotten after a second
    std::shared_ptr<Speaker> home;

   private:
    double taken_ = 0;
    Clock::time_point at_;
  };
  std::shared_ptr<Speaker> come(const std::string& home);

  // Keeps what somebody has said until it is his turn. He says nothing more before that.
  void wait(std::shared_ptr<Speaker> speaker, std::function<void()> hear);
  bool hearNext();  // whether somebody still waits

 private:
  struct Waiting {
    std::shared_ptr<Speaker> speaker;
    std::function<void()> hear;
  };
  std::function<Clock::time_point()> now_;
  std::map<std::string, std::shared_ptr<Speaker>> homes_;
  std::vector<Waiting> waiting_;  // the longest one first
};

}  // namespace engine
