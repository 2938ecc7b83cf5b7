#include "art/Palette.h"

namespace art {
namespace {

// Colours of texts are chosen for real panels, which are light. Those that are painted here are navy and brown: what
// could not be read on them, or glares, looks like this. These rows go with the painted panels.
const RegisterColours ON_DARK{
    {"ublack", {253, 245, 230}},      {"red", {255, 114, 98}},         {"green", {90, 214, 90}},
    {"saddlebrown", {236, 176, 112}}, {"darkorchid", {204, 110, 240}}, {"gold", {248, 208, 104}},
    {"yellow", {250, 226, 120}},      {"lime", {150, 222, 104}},       {"cyan", {122, 208, 232}},
    {"aquamarine", {140, 220, 200}},  {"magenta", {226, 136, 240}},    {"orange", {255, 176, 84}},
    {"darksalmon", {250, 192, 164}}};

}  // namespace
}  // namespace art
