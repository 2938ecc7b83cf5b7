#pragma once

// Sounds and music as files hold them: Ogg Vorbis with one or two channels. Any host may have delivered them, so
// nothing that they claim is believed. Both are empty for what is damaged.

#include <string>
#include <string_view>

namespace engine {

std::string soundFrom(std::string_view file);  // unpacked, as a WAV file that we have written; half a minute at most
std::string musicFrom(std::string_view file);  // still packed, in an Ogg file of ours that can be played on and on

}  // namespace engine
