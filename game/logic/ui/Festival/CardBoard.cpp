/*
 * Keeps the rules of a game of pairs: turn opens cards and judges each second one. After a
 * mismatch both cards stay in open_, and further turns do nothing until turnBack is called.
 */
#include "game/logic/ui/Festival/CardBoard.h"

#include <algorithm>
#include <utility>

CardBoard::Turn CardBoard::turn(size_t number, std::mt19937& random) {
  Card& card = cards_.at(number);
  if (card.isUp || open_.size() == 2) return Turn::Nothing;
  if (card.face < 0) card.face = deal(random);
  card.isUp = true;
  open_.push_back(number);
  if (open_.size() < 2) return Turn::First;
  if (cards_[open_[0]].face != cards_[open_[1]].face) return Turn::Mismatch;
  open_.clear();
  // Eight cards less two: with the third pair six are up, and the last two can only match, so the
  // game is won.
  if (std::ranges::count(cards_, true, &Card::isUp) < int(CARDS) - 2) return Turn::Pair;
  reveal();
  return Turn::Won;
}

void CardBoard::turnBack() {
  for (const size_t number : std::exchange(open_, {})) cards_[number].isUp = false;
}

int CardBoard::deal(std::mt19937& random) const {
  std::vector<int> left;
  for (int face = 0; face < int(FACES); ++face)
    if (std::ranges::count(cards_, face, &Card::face) < 2) left.push_back(face);
  // Never empty here: a card without a face means that fewer than eight faces are dealt.
  return left[random() % left.size()];
}

void CardBoard::reveal() {
  std::mt19937 only;  // only one face is left to deal, whatever the dice say
  for (Card& card : cards_) {
    if (card.face < 0) card.face = deal(only);
    card.isUp = true;
  }
}
