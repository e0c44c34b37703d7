#pragma once
#include "engine/core/Caught.h"
#include "engine/core/Ptr.h"

namespace Korvo {

// What a task has in hand when the call that it waited for is over: the answer, or none when the server refused or the
// call was given up. Using none ends the task quietly, so only a task that has something to do then needs to ask.
template <class TRes>
class AwaitedAnswer : public Engine::Ptr<const TRes> {
 public:
  using Engine::Ptr<const TRes>::Ptr;

  const TRes* operator->() const {
    EndTaskIfNone();
    return this->Get();
  }
  const TRes& operator*() const { return *operator->(); }
  // For a call whose answer isn't read, but without which the task can't go on.
  void EndTaskIfNone() const {
    if (!*this) throw Engine::QuietEnd("A call has ended without an answer");
  }
};

}  // namespace Korvo
