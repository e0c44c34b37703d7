#pragma once
#include "framework/http/BasicAPI.h"

namespace Korvo {

// The envelope of the game's API for the plain API client. It enciphers with the crypt key itself, not with the key
// that is derived from it, and answers are bare records.
class BriscMsgPackProtocol : public IConnectionProtocol {
 public:
  std::string SerializeRequest(const void* record, const RecordType& type) const override;
  std::string SerializeRequest() const override;
  bool DeserializeResponse(std::string_view response, void* record, const RecordType& type) const override;
  WebHeaders GetRequestHeaders(const std::string&) const override {
    return {{"Content-Type", "application/x-msgpack"}};
  }
};

}  // namespace Korvo
