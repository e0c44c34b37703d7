#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/event_handler/login/LoginEvents.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"

namespace Varek::Controller::Login {

// What the title offers beside the game, behind its support button.
class SupportMenu : public Component, public ISupportEventHandler, public IRefundEventHandler {
 public:
  void OnAnnounceButtonClick() override;
  void OnLegalDocumentButtonClick() override;
  void OnContractDocumentButtonClick() override;
  void OnPrivatePolicyDocumentAgree() override;
  void OnContactUsButtonClick() override;

  // Only once the game can no longer be played.
  void OnLoginEndingMovieButtonClick() override;
  void OnStuffedrollMovieButtonClick() override;
  void OnRefundRequestClick() override;
  void OnRefundClick(const std::string& paybackCode) override;

 private:
  void AskToTryAgain();
  std::function<void(int, const std::string&)> AskAfterFailureOf(const char* operation);
  void QueryRefund();
  void PlayMovie(MoviePattern moviePattern);
  Routine CrPlayMovieProc(MoviePattern moviePattern);

  TaskHandle movieStart;
};

}  // namespace Varek::Controller::Login
