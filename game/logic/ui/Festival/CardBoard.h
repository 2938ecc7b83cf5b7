#pragma once

#include <array>
#include <random>
#include <vector>

// Eight cards with four faces, each on two of them. Nothing is shuffled: a card gets its face when it is first turned.
class CardBoard {
 public:
  static constexpr size_t CARDS = 8, FACES = 4;
  struct Card {
    int face = -1;  // not dealt yet
    bool isUp = false;
  };
  enum class Turn { Nothing, First, Pair, Mismatch, Won };

  Turn turn(size_t number, std::mt19937& random);
  void turnBack();  // the two that did not match
  const std::array<Card, CARDS>& cards() const { return cards_; }

 private:
  int deal(std::mt19937& random) const;
  void reveal();  // the last pair turns by itself
  std::array<Card, CARDS> cards_;
  std::vector<size_t> open_;
};
