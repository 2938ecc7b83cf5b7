#pragma once

namespace engine {

class Loop;

// Several clients of one thread take turns: from here on it runs this one.
void resume(Loop& loop);

}  // namespace engine
