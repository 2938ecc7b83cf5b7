/*
 * Sends requests for addresses and passes each answer to its listener, as a response or as an
 * error. A map of pending request ids, one for each run, links the two: a request enters it, its
 * answer leaves it, and both ways of cancelling go through it.
 */
#include "launch/framework/net/HttpHelper.h"

#include <map>

#include "engine/net/Network.h"
#include "launch/framework/Log.h"

namespace {

struct Requests : Singleton<Requests> {
  std::map<int, const HttpListener*> pending;
};

}  // namespace

void HttpHelper_request(const std::string& address, HttpListener* listener, int tag) {
  Object* owner = dynamic_cast<Object*>(listener);
  // The network ties the callback to an owner, so a listener that is not also an Object gets no
  // request and no call.
  if (!owner || address.empty()) return;
  Log::Debug("HttpHelper_request %s", address);
  // The callback needs the id that get() returns only after the callback has been made, so both
  // share this one integer.
  auto id = std::make_shared<int>();
  *id = Engine::current().network.get(address, {[listener, tag, id](const Network::Answer& answer) {
                                                  // Removed before the listener is called, which may
                                                  // itself ask again or cancel.
                                                  Requests::getInstance().pending.erase(*id);
                                                  if (answer.code == 0)
                                                    listener->onHttpResponse(answer.address, answer.body, tag);
                                                  else
                                                    listener->onHttpError(answer.address, answer.code, tag);
                                                },
                                                owner});
  Requests::getInstance().pending[*id] = listener;
}

void HttpHelper_cancel(const HttpListener& listener) {
  std::erase_if(Requests::getInstance().pending, [&](const auto& entry) {
    if (entry.second != &listener) return false;
    Engine::current().network.cancel(entry.first);
    return true;
  });
}

void HttpHelper_destory() {
  for (const auto& [id, listener] : std::exchange(Requests::getInstance().pending, {}))
    Engine::current().network.cancel(id);
}
