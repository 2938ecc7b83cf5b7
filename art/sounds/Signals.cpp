// What is heard when something happens: buttons, prizes, victories, and the blows of a battle.

#include "art/sounds/Band.h"

namespace art {
namespace {

using engine::Samples;

// A few notes one after the other, each a little louder than the last.
Samples row(const Instrument& instrument, std::initializer_list<float> keys, float apart, float loudness = 0.3f) {
  // Room for every note and for twice the instrument's fade after them. For pick() that is two
  // notes of 0.05, which makes 0.1, plus the two fades.
  Recording sound(apart * float(keys.size()) + instrument.fade * 2);
  float at = 0;
  for (const float key : keys) {
    sound.tone(instrument, at, apart, key, loudness);
    at += apart;
    // Raised only after the tone, so the first note has exactly the loudness asked for. The seven
    // notes of levelUp() climb from 0.3 to about 0.43 before softened() lowers them.
    loudness *= 1.06f;
  }
  return sound.take();
}

// A player who has set his volume by the music must not be startled.
Samples softened(Samples fanfare) {
  // The samples came by value, so the scaling touches this copy alone. It works on the finished
  // mix and so keeps the balance between the notes.
  for (float& sample : fanfare) sample *= 0.67f;
  return fanfare;
}

Samples click() {
  Recording sound(0.09f);
  sound.tone({{1, 0.3f, 0.1f, 0}, 0.001f, 0.012f}, 0, 0.1f, 84, 0.3f);
  sound.strike(0, 0.04f, 300, 0.14f);
  return sound.take(0);
}
// Seven keys up here and seven down in drop(): the direction tells the two apart.
Samples pick() { return row(KALIMBA, {76, 83}, 0.05f, 0.2f); }
Samples drop() { return row(KALIMBA, {79, 72}, 0.05f, 0.2f); }
Samples use() { return row(BELL, {79, 84, 88, 91}, 0.05f, 0.12f); }
Samples coins() { return row({{1, 0.1f, 0.5f, 0.4f}, 0.001f, 0.12f}, {95, 100, 97, 102}, 0.055f, 0.14f); }
Samples star() { return row(BELL, {88, 95}, 0.09f, 0.2f); }
Samples prize() { return row(KALIMBA, {84, 91}, 0.06f, 0.2f); }
Samples levelUp() { return softened(row(HARP, {60, 64, 67, 72, 76, 79, 84}, 0.07f)); }
Samples skillUp() { return softened(row(HARP, {62, 66, 69, 74}, 0.08f)); }

Samples anvil() {
  Recording sound(1.1f);
  // The blows fall 0.22 apart but each tone lasts 0.3, so one still sounds when the next begins.
  for (const float at : {0.f, 0.22f, 0.44f}) {
    sound.tone({{1, 0.2f, 0.6f, 0.5f}, 0.001f, 0.16f}, at, 0.3f, 86, 0.22f);
    sound.strike(at, 0.1f, 160, 0.3f);
  }
  return sound.take();
}

Samples victory() {
  Recording sound(3);
  // Rows of start, length and key. The first three notes last 0.14 and begin 0.16 apart; the small
  // gap keeps the repeated key from running together.
  const float melody[][3] = {{0, 0.14f, 67},    {0.16f, 0.14f, 67}, {0.32f, 0.14f, 67}, {0.48f, 0.4f, 72},
                             {0.92f, 0.2f, 71}, {1.14f, 0.2f, 72},  {1.36f, 0.9f, 76}};
  for (const auto& [at, length, key] : melody) {
    sound.tone(HORN, at, length, key, 0.2f);
    sound.tone(HORN, at, length, key - 12, 0.1f);
  }
  // The chord shares start and length with the last note of the melody, and the strikes below fall
  // on its first, fourth and last notes. Whoever moves a note has to move these too.
  for (const float key : {60.f, 64.f, 67.f, 72.f}) sound.tone(STRINGS, 1.36f, 0.9f, key, 0.09f);
  for (const float at : {0.f, 0.48f, 1.36f}) sound.strike(at, 0.35f, 66, 0.35f);
  return softened(sound.take(0.35f));
}

Samples defeat() {
  Recording sound(2.6f);
  float at = 0;
  for (const float key : {67.f, 63.f, 60.f, 55.f}) {
    sound.tone(STRINGS, at, 0.5f, key, 0.2f);
    sound.tone(STRINGS, at, 0.5f, key - 12, 0.16f);
    // Shorter than the 0.5 of a note, so neighbours overlap by 0.08. The last pair begins at 1.26
    // and ends at 1.76, within the 2.6 recorded.
    at += 0.42f;
  }
  return sound.take(0.35f);
}

// --- the battle

Samples ultimate() {
  Recording sound(1.3f);
  sound.rush(0, 0.5f, 300, 3200, 0.5f);
  // The blow and both horns come at 0.42, while the rush still lasts until 0.5, so no hole opens
  // between them.
  sound.strike(0.42f, 0.6f, 52, 0.6f);
  sound.tone(HORN, 0.42f, 0.4f, 52, 0.16f);
  sound.tone(HORN, 0.42f, 0.4f, 59, 0.14f);
  return sound.take(0.35f);
}
Samples blade() {
  Recording sound(0.4f);
  sound.rush(0, 0.12f, 1500, 6000, 0.4f);
  sound.strike(0.08f, 0.12f, 110, 0.4f);
  sound.tone({{0.4f, 0, 0.6f, 0.5f}, 0.001f, 0.07f}, 0.08f, 0.1f, 90, 0.1f);
  return sound.take(0.1f);
}
Samples arrow() {
  Recording sound(0.4f);
  sound.tone(HARP, 0, 0.05f, 52, 0.16f);
  sound.rush(0.02f, 0.2f, 4200, 1800, 0.3f);
  sound.strike(0.16f, 0.08f, 150, 0.3f);
  return sound.take(0.1f);
}
Samples flame() {
  Recording sound(0.9f);
  sound.rush(0, 0.8f, 260, 1500, 0.6f);
  sound.strike(0.1f, 0.4f, 60, 0.3f);
  return sound.take(0.1f);
}
Samples frost() {
  Recording sound(0.9f);
  // The two terms make the keys fall in broken steps instead of a plain scale: 98, 94, 90, 95, 91.
  for (int i = 0; i < 5; ++i) sound.tone(BELL, 0.04f * float(i), 0.2f, 98 - 3 * float(i % 3) - float(i), 0.08f);
  sound.rush(0, 0.3f, 5000, 2500, 0.2f);
  return sound.take(0.3f);
}
Samples lightning() {
  Recording sound(1);
  for (const float at : {0.f, 0.07f, 0.12f}) sound.rush(at, 0.08f, 7000, 900, 0.5f);
  sound.strike(0.14f, 0.6f, 48, 0.4f);
  return sound.take(0.3f);
}
Samples wind() {
  Recording sound(0.8f);
  sound.rush(0, 0.4f, 500, 2200, 0.5f);
  // Takes over at the 2200 where the first gust ends, and begins 0.1 before that end, so the two
  // join.
  sound.rush(0.3f, 0.5f, 2200, 400, 0.4f);
  return sound.take(0.1f);
}
Samples water() {
  Recording sound(0.7f);
  // Stepping by two modulo five mixes the order of the starts: 420, 560, 700, 490, 630. Each drop
  // slides to the same 1000.
  for (int i = 0; i < 5; ++i) sound.slide(0.05f * float(i), 0.09f, 420 + 70 * float(i * 2 % 5), 1000, 0.16f);
  sound.rush(0, 0.5f, 1800, 600, 0.3f);
  return sound.take(0.1f);
}
Samples stone() {
  Recording sound(0.7f);
  // The later a stone falls, the higher its strike: 70, 79 and 90.
  for (const float at : {0.f, 0.09f, 0.2f}) sound.strike(at, 0.25f, 70 + 100 * at, 0.45f);
  return sound.take(0.1f);
}
Samples poison() {
  Recording sound(0.8f);
  // Each bubble starts 14 lower than the one before, from 240 down to 170, and overlaps it by
  // 0.04.
  for (int i = 0; i < 6; ++i) sound.slide(0.08f * float(i), 0.12f, 240 - 14 * float(i), 420, 0.18f);
  return sound.take(0.2f);
}
Samples curse() {
  Recording sound(1.1f);
  for (const float key : {45.f, 51.f, 57.f}) sound.tone(STRINGS, 0, 0.7f, key, 0.16f);
  sound.slide(0, 0.7f, 500, 180, 0.12f);
  return sound.take(0.35f);
}
Samples stun() { return row({{1, 0.4f, 0.1f, 0}, 0.001f, 0.06f}, {74, 70, 74, 70}, 0.07f, 0.2f); }
Samples heal() { return row(HARP, {72, 76, 79, 84}, 0.06f, 0.16f); }
Samples shield() {
  Recording sound(0.9f);
  sound.tone(BELL, 0, 0.3f, 67, 0.2f);
  sound.tone(BELL, 0, 0.3f, 74, 0.14f);
  sound.strike(0, 0.1f, 130, 0.3f);
  return sound.take(0.3f);
}
Samples rage() {
  Recording sound(0.8f);
  sound.slide(0, 0.5f, 80, 240, 0.4f);
  sound.rush(0, 0.5f, 200, 900, 0.4f);
  return sound.take(0.1f);
}
Samples summon() { return row(BELL, {60, 67, 72, 79}, 0.08f, 0.14f); }

// The strings are the names the sounds are registered under, and many differ from the function's
// own, as with coins() and anvil(). A function can be renamed freely, a string cannot.
const engine::RegisterSounds EVERYDAY{
    {"effect_btnClick", click},  {"effect_itemPick", pick},    {"effect_itemDrop", drop}, {"effect_itemUse", use},
    {"effect_jiaoyi", coins},    {"effect_dazao", anvil},      {"effect_chuxian", prize}, {"effect_xingxing", star},
    {"effect_levelUp", levelUp}, {"effect_TEANSKIL", skillUp}, {"effect_win", victory},   {"effect_fail", defeat}};
const engine::RegisterSounds BATTLE{
    {"effect_bisha", ultimate}, {"effect_blade", blade},         {"effect_arrow", arrow}, {"effect_flame", flame},
    {"effect_frost", frost},    {"effect_lightning", lightning}, {"effect_wind", wind},   {"effect_water", water},
    {"effect_stone", stone},    {"effect_poison", poison},       {"effect_curse", curse}, {"effect_stun", stun},
    {"effect_heal", heal},      {"effect_shield", shield},       {"effect_rage", rage},   {"effect_summon", summon}};

}  // namespace
}  // namespace art
