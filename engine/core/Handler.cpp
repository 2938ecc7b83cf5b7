/*
 * Compiles here, once, the common handlers that Handler.h declares extern.
 */
#include "engine/core/Handler.h"

namespace engine {

template class Handler<>;
template class Handler<bool>;
template class Handler<int>;
template class Handler<double>;
template class Handler<const std::string&>;

}  // namespace engine
