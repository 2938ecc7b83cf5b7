#include "art/Palette.h"

namespace art {
namespace {

// Colours of texts are chosen for real panels, which are light. Those that are painted here are navy and brown: what
// could not be read on them looks like this. These rows go with the painted panels.
const RegisterColours ON_DARK{{"ublack", {253, 245, 230}},
                              {"red", {255, 85, 72}},
                              {"green", {90, 214, 90}},
                              {"saddlebrown", {236, 176, 112}},
                              {"darkorchid", {204, 110, 240}}};

}  // namespace
}  // namespace art
