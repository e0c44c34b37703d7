/*
 * Declares the buttons of the home screen and its popups. Most of them only name the method of
 * IMyPageEventHandler that they stand for, so what happens next is up to the class that implements
 * the interface. HomeEntry adds an icon, a caption and a badge to whichever button type it gets as
 * its base. MyPageBadgeButton differs in that it carries a banner, which it passes along with the
 * press.
 */
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/my_page/IMyPageEventHandler.h"
#include "game/model/banner/BannerDataModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/CountBadge.h"

namespace Varek::View::MyPage {

// The handler's method is a template argument, so these classes need no body. Each is still a type
// of its own, which lets a view say in its wiring which button it expects.
class ProfileButton : public ClickButton<&IMyPageEventHandler::OnProfileButtonClicked> {};
class QuestButton : public ClickButton<&IMyPageEventHandler::OnQuestButtonClicked> {};
// GvgEntryButtons uses this type for five of its buttons, so they all name the same handler
// method.
class GvgButton : public ClickButton<&IMyPageEventHandler::OnGvgButtonClicked> {};
class MyPageCleaningButton : public ClickButton<&IMyPageEventHandler::OnCleaningButtonClicked> {};
class MyGuildRankingButton : public ClickButton<&IMyPageEventHandler::OnMyGuildRankingButtonClicked> {};
class InvitationRequestButton : public ClickButton<&IMyPageEventHandler::OnInvitationRequestButton> {};
// The spelling of the method has to match the interface, capital P included.
class CampaignButton : public ClickButton<&IMyPageEventHandler::OnCamPaignButtonClicked> {};
class RoyalUserButton : public ClickButton<&IMyPageEventHandler::OnRoyalUserButtonClicked> {};
class MyPagePhotographyButton : public ClickButton<&IMyPageEventHandler::OnPhotographyButtonClicked> {};
class MyPageCharacterVoiceButton : public ClickButton<&IMyPageEventHandler::OnCharacterVoiceButtonClicked> {};
class MyPageCharacterChangeButton : public ClickButton<&IMyPageEventHandler::OnCharacterChangeButtonClicked> {};
class MyPageBackgroundChangeButton : public ClickButton<&IMyPageEventHandler::OnBackgroundChangeButtonClicked> {};
class MyPageVozMvpAwardButton : public ClickButton<&IMyPageEventHandler::OnMvpAwardButtonClicked> {};

// Those of the home screen's popups.
class MyPageGuildMemberListInvitationButton
    : public ClickButton<&IMyPageEventHandler::OnGuildRankingInvitationButtonClicked> {};
class GuildSolicitationPopupCancelButton
    : public ClickButton<&IMyPageEventHandler::OnGuildSolicitationPopupCancelButtonClicked> {};
class ColosseumSolicitationPopupCancelButton
    : public ClickButton<&IMyPageEventHandler::OnColosseumSolicitationPopupCancelButtonClicked> {};
class ColosseumSolicitationPopupDetailButton
    : public ClickButton<&IMyPageEventHandler::OnColosseumSolicitationPopupDetailButtonClicked> {};
// The guild, colosseum and comeback popups each have a cancel method of their own, so the handler
// can tell which one was cancelled.
class ColosseumComebackSolicitationPopupCancelButton
    : public ClickButton<&IMyPageEventHandler::OnColosseumComebackSolicitationPopupCancelButtonClicked> {};
class ColosseumComebackSolicitationPopupDetailButton
    : public ClickButton<&IMyPageEventHandler::OnColosseumComebackSolicitationPopupDetailButtonClicked> {};

// A round button at the side of the home screen.
template <class Base>
class HomeEntry : public Base {
 public:
  // The base depends on the template parameter, so without this-> the compiler wouldn't look for
  // GetObject in it. Base therefore has to offer GetObject.
  void SetShown(bool isShown) { this->GetObject().SetActive(isShown); }

  // These parts are public, so code that holds an entry can set its icon, caption and badge
  // directly.
  WIRED(Image, iconImage);
  WIRED(Text, captionText);
  WIRED(CountBadge, badge);
};

// Points to the sale behind one of the banners. Hidden until it has its picture.
class MyPageBadgeButton : public BaseButton<IMyPageEventHandler> {
 public:
  // Only stores the banner and starts the load. The button becomes visible later, in
  // SetBadgeButtonImage.
  void SetBannerDataModel(BannerDataModel banner);
  // Sets the picture and switches the button on, or does neither if the sprite is null.
  void SetBadgeButtonImage(const SpritePtr& sprite);

 private:
  // SetBannerDataModel stores the banner before it starts the load, so a button shown by that load
  // already has the banner to pass on.
  void Execute(IMyPageEventHandler& controller) override { controller.OnBadgeButtonClicked(bannerDataModel); }

  WIRED(Image, badgeButtonImage);
  BannerDataModel bannerDataModel;
  PictureLoad pictureLoad;
};

}  // namespace Varek::View::MyPage
