/*
 * Declares the polling, retry and address settings of the API, with a default class whose numbers
 * are fixed and whose base URL is given at construction.
 */
#pragma once
#include <string>

#include "framework/Korvo.h"

namespace Korvo {

class IBriscConfig {
 public:
  // Lets an implementation be deleted through a pointer to the interface.
  virtual ~IBriscConfig() = default;
  virtual float GetPollingInterval() = 0;  // seconds
  virtual int GetPollingTimeout() = 0;     // seconds
  virtual int GetMaxRetryCount() = 0;
  virtual float GetMaxRetryDelay() = 0;  // seconds
  virtual std::string GetBaseURL() = 0;
};

class BriscDefaultConfig : public IBriscConfig {
 public:
  explicit BriscDefaultConfig(std::string baseURL) : baseURL(std::move(baseURL)) {}
  float GetPollingInterval() override { return 1; }
  int GetPollingTimeout() override { return 5; }
  int GetMaxRetryCount() override { return 0; }
  float GetMaxRetryDelay() override { return 30; }
  std::string GetBaseURL() override { return baseURL; }

 private:
  std::string baseURL;
};

}  // namespace Korvo
