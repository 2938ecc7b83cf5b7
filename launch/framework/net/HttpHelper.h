#pragma once

#include <string>

// An Object that asks for an address hears of the answer here. It may go away before that; then nobody is called.
class HttpListener {
 public:
  virtual ~HttpListener() = default;
  virtual void onHttpResponse(const std::string& address, const std::string& body, int tag) = 0;
  // The code is below 100 when the transfer failed, else the HTTP status.
  virtual void onHttpError(const std::string& address, int code, int tag) = 0;
};

void HttpHelper_request(const std::string& address, HttpListener* listener, int tag);
void HttpHelper_cancel(const HttpListener& listener);
void HttpHelper_destory();  // forgets every request
