#pragma once
#include "engine/net/WebRequest.h"

namespace Engine {

// What this thread asks for while one lives is sent the moment another request has ended, which saves the frame between
// the two. It isn't sent at all, and ends with an error, unless that one ended well, with a status below 400.
class SendAfter {
 public:
  explicit SendAfter(const WebRequest* other) { Current() = other; }  // none: at once
  ~SendAfter() { Current() = nullptr; }
  SendAfter(const SendAfter&) = delete;
  SendAfter& operator=(const SendAfter&) = delete;

  static const WebRequest*& Current();
};

}  // namespace Engine
