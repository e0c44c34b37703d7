#pragma once
#include "engine/ui/CanvasGroup.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/my_page/HomeArrival.h"
#include "game/controller/my_page/HomeBackgrounds.h"
#include "game/controller/my_page/HomeBanners.h"
#include "game/controller/my_page/HomeCharacter.h"
#include "game/controller/my_page/HomeCleaning.h"
#include "game/controller/my_page/HomeExtraMissions.h"
#include "game/controller/my_page/HomeGuild.h"
#include "game/controller/my_page/HomeLoad.h"
#include "game/controller/my_page/HomeLoginBonus.h"
#include "game/controller/my_page/HomeSolicitations.h"
#include "game/controller/my_page/HomeTutorials.h"
#include "game/controller/my_page/HomeWorldChat.h"
#include "game/controller/my_page/LoginMovies.h"
#include "game/controller/my_page/MyPageFadeView.h"
#include "game/event_handler/my_page/MyPageInitialData.h"
#include "game/model/my_page/MyPageDataModel.h"
#include "game/view/character/CharacterView.h"

namespace Varek::Controller::MyPage {

// The home screen ("Mypage"), to which every way back leads in the end. Other screens need MyPageInitialData.h only.
//
// HomeLoad fetches what it shows, HomeArrival greets the player, and only then it moves in. This class holds the scene,
// answers its buttons, and hands everything else to the components beside it.
class MyPageController : public BaseController,
                         public IMyPageEventHandler,
                         public IGoToGveTopEventHandler,
                         public ICharacterPartsClickEventHandler {
 public:
  using InitialData = MyPageInitialData;

  // From whatever screen is up.
  static void Reload(MyPageTutorialType myPageTutorialType);

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override;
  void HeaderCanvasAction() override;
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnHidePopupImmediate(Ref<View::Common::PopupView> popupView) override;

  // --- For the steps of the arrival

  HomeArrival& Arrival() const;
  View::MyPage::MyPageParts& Parts() const { return *myPageFadeView->myPageParts; }
  // It is the screen that is up, stays so, and has no popup.
  bool IsUndisturbed() const;
  // How a step waits for the popup that it has opened. A popup or a move that was refused holds nobody up.
  Routine UntilUndisturbed();
  // Takes the masks away for something that needs the player's touch. It lies over the shield.
  Routine LetPlayerWatch(std::function<bool()> isOver);
  void MoveIn();

  // --- Events

  void OnPressAndroidBackKey() override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCharacter(CharacterModelPtr character) override;
  void OnGoToGveTopButtonClicked() override;
  void OnResetCharacterTransform();
  static void CMResetPlayerPrefs();

  void OnProfileButtonClicked() override { OnTransitionSceneStart(SceneType::ProfileTop); }
  void OnQuestButtonClicked() override { OnTransitionSceneStart(SceneType::QuestMenu); }
  void OnGvgButtonClicked() override { OnHeaderGvgButtonClicked(); }
  void OnMvpAwardButtonClicked() override;
  void OnCamPaignButtonClicked() override {}
  void OnPhotographyButtonClicked() override {}
  void OnCharacterVoiceButtonClicked() override;
  void OnCharacterChangeButtonClicked() override;
  void OnBackgroundChangeButtonClicked() override { backgrounds->ShowNext(); }
  void OnSetGachaConductCursor(bool isActive) override;
  void OnRoyalUserButtonClicked() override;
  void OnRoyalUserCloseClicked(Ref<View::Common::PopupView> popupView) override { OnHidePopup(std::move(popupView)); }
  void OnBadgeButtonClicked(const Banner& banner) override { OnBanner(banner); }

  void OnBanner(const Banner& banner) override;
  void OnWallBannerClicked(const Banner& banner) override { OnBanner(banner); }
  void OnWallBannerCancelClicked() override { banners->CancelWallBanner(); }
  void OnCleaningButtonClicked() override { StartTask(cleaning->Offer()); }
  void OnMyGuildRankingButtonClicked() override { StartTask(guild->ShowMyGuldRanking()); }
  void OnGuildRankingInvitationButtonClicked() override { StartTask(guild->ShowSimpleInvitation()); }
  void OnInvitationRequestButton() override { guild->OpenInvitations(); }
  void OnGuildSolicitationPopupCancelButtonClicked() override { solicitations->Close(); }
  void OnColosseumSolicitationPopupCancelButtonClicked() override { solicitations->Close(); }
  void OnColosseumSolicitationPopupDetailButtonClicked() override { solicitations->ShowColosseumDetails(); }
  void OnColosseumComebackSolicitationPopupCancelButtonClicked() override { solicitations->Close(); }
  void OnColosseumComebackSolicitationPopupDetailButtonClicked() override { solicitations->ShowComebackDetails(); }

  // --- The scene, and what this visit knows

  WIRED(SceneObject, backCanvas);
  WIRED(HomeCharacter, spineContainer);
  WIRED(MyPageFadeView, myPageFadeView);
  WIRED(View::MyPage::ExtraMissionContentParts, extraMissionContentParts);
  WIRED(SceneObject, tutorialCleanParts);
  WIRED(CanvasGroup, tutorialConversationParts);
  WIRED_SELF(HomeBackgrounds, backgrounds);
  WIRED_SELF(HomeCleaning, cleaning);
  WIRED_SELF(HomeTutorials, tutorials);
  WIRED_SELF(LoginMovies, movies);
  WIRED_SELF(HomeLoginBonus, loginBonus);
  WIRED_SELF(HomeBanners, banners);
  WIRED_SELF(HomeSolicitations, solicitations);
  WIRED_SELF(HomeExtraMissions, extraMissions);
  WIRED_SELF(HomeGuild, guild);
  WIRED_SELF(HomeWorldChat, worldChat);

  static inline bool isShowAnnounce = false;  // the announcements come once in the life of the process

  std::optional<MyPageDataModel> myPageDataModel;  // none until the load has it
  CharacterModelPtr characterModel;
  MyPageTutorialType myPageTutorialType{};
  bool isPushNotificationBannerShowed = false;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void ShowFooterBadges() const;

  WIRED(Image, arrivalShield);  // until the arrival is over, whatever masks come and go
  WIRED_SELF(HomeLoad, load);

  bool hasMovedIn = false, isLeaving = false;
};

}  // namespace Varek::Controller::MyPage
