#pragma once
#include "framework/http/brisc/BriscAPIEventManager.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Common {

// The game's policy for calls that fail. By the code of the server's first error the feature that called deals with it,
// the player is asked whether to try again, or is told why not.
class LuskoAPIEventManager : public BriscAPIEventManager {
 public:
  using BriscAPIEventManager::BriscAPIEventManager;

  static BriscAPIErrorCategory ToBriscErrorCategory(int errorCode);

  void ErrorHandler(IBriscAPI& api, const KorvoHttpException& exception) override;
  void LogicalErrorHandler(IBriscAPI& api, const std::function<void()>& next) override;

 private:
  void HandleClientError(IBriscAPI& api, const std::function<void()>& next);
  void Refuse(IBriscAPI& api);
};

}  // namespace Varek::Net::Http::Common
