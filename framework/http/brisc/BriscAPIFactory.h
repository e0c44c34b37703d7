#pragma once
#include "framework/http/brisc/BriscAPI.h"

namespace Korvo {

// Makes the calls and gives them what they have in common; bound in the container.
class IBriscAPIFactory {
 public:
  virtual ~IBriscAPIFactory() = default;

  AnyCall Create(const std::string& url, RequestPayload request, const ValueType& answerType);

 protected:
  virtual void Equip(BriscAPI& call) = 0;
};

class BriscMsgPackAPIFactory : public IBriscAPIFactory {
 public:
  // Copied into each call when it is made.
  WebHeaders RequestHeader{{"Content-Type", "application/x-msgpack"}};
  BriscAPIHandlers Handlers;

 protected:
  void Equip(BriscAPI& call) override;
};

}  // namespace Korvo
