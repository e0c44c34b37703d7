#pragma once
#include <string>
#include <vector>

#include "framework/Korvo.h"

namespace Korvo {

// Bound in the container.
class IMsgPackConfig {
 public:
  virtual ~IMsgPackConfig() = default;
  virtual std::string GetCryptKey() const = 0;  // 16 characters; the key of the bodies is derived from it
  // Whose records the generator of type maps covers; nothing reads it at run time.
  virtual std::vector<std::string> GetSubjectNamespacesForTypemapGenerator() const = 0;
};

class MsgPackDefaultConfig : public IMsgPackConfig {
 public:
  std::string GetCryptKey() const override;
  std::vector<std::string> GetSubjectNamespacesForTypemapGenerator() const override { return {"Korvo"}; }
};

}  // namespace Korvo
