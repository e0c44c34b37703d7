/*
 * Gathers what is pressed on the home screen and in its popups into one interface, so a single
 * implementer has to define every method. Most calls are bare signals, and the implementer finds
 * the rest in its own state. Banners come by const reference and are only declared here, so code
 * that reads one must include its definition.
 */
#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::Model::Banner {
class BannerDataModel;
}
namespace Varek::View::Common {
class PopupView;
}

namespace Varek::EventHandler::MyPage {

// What the buttons of the home screen and of its popups tell it.
class IMyPageEventHandler {
 public:
  using Banner = Model::Banner::BannerDataModel;

  virtual void OnProfileButtonClicked() = 0;
  virtual void OnCleaningButtonClicked() = 0;
  virtual void OnMyGuildRankingButtonClicked() = 0;
  virtual void OnGuildRankingInvitationButtonClicked() = 0;
  virtual void OnBanner(const Banner& banner) = 0;
  virtual void OnGvgButtonClicked() = 0;
  virtual void OnQuestButtonClicked() = 0;
  virtual void OnCamPaignButtonClicked() = 0;
  virtual void OnCharacterVoiceButtonClicked() = 0;
  virtual void OnBadgeButtonClicked(const Banner& banner) = 0;
  virtual void OnCharacterChangeButtonClicked() = 0;
  virtual void OnWallBannerClicked(const Banner& banner) = 0;
  // Brings no banner, unlike OnWallBannerClicked.
  virtual void OnWallBannerCancelClicked() = 0;
  virtual void OnInvitationRequestButton() = 0;
  // Reports a state, not a press: the flag says whether the cursor is to be active.
  virtual void OnSetGachaConductCursor(bool isActive) = 0;
  virtual void OnPhotographyButtonClicked() = 0;
  virtual void OnBackgroundChangeButtonClicked() = 0;
  virtual void OnRoyalUserButtonClicked() = 0;
  // The only call here that hands over its popup; the cancel and detail calls below come without
  // one.
  virtual void OnRoyalUserCloseClicked(Ref<View::Common::PopupView> popupView) = 0;
  virtual void OnGuildSolicitationPopupCancelButtonClicked() = 0;
  virtual void OnColosseumSolicitationPopupCancelButtonClicked() = 0;
  virtual void OnColosseumSolicitationPopupDetailButtonClicked() = 0;
  virtual void OnColosseumComebackSolicitationPopupCancelButtonClicked() = 0;
  virtual void OnColosseumComebackSolicitationPopupDetailButtonClicked() = 0;
  virtual void OnMvpAwardButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::MyPage

namespace Varek {
using EventHandler::MyPage::IMyPageEventHandler;
}
