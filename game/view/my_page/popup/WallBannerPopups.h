#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/control/Toggle.h"
#include "game/net/my_page/MyPageRecords.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

class WallBannerButton : public BaseButton<IMyPageEventHandler> {
 public:
  void SetBannerDataModel(BannerDataModel banner) { bannerDataModel = std::move(banner); }

 private:
  void Execute(IMyPageEventHandler& controller) override { controller.OnWallBannerClicked(bannerDataModel); }

  BannerDataModel bannerDataModel;
};
class WallBannerCancelButton : public ClickButton<&IMyPageEventHandler::OnWallBannerCancelClicked> {};

// A banner as large as a popup. As it goes, it notes whether it is to stay away until the next day.
class BaseWallBannerPopup : public PopupView {
 public:
  struct InitialData {
    BannerDataModel bannerDataModel;
    WallBannerText text;
    int refreshTime{};  // the hour at which the next day begins in Japan
  };

  bool SetData(const BaseInitialData& data) final;

 protected:
  virtual void Fill(const InitialData& data) = 0;
  void OnDestroy() override;

  WIRED(Image, bannerImage);  // the popup's own until the banner's has come
  WIRED(Text, wallBannerText);
  WIRED(WallBannerCancelButton, closeButton);
  WIRED(WallBannerButton, wallBannerButton);
  bool staysAway = false;

 private:
  PictureLoad pictureLoad;
  BannerDataModel bannerDataModel;
  int refreshTime = 5;
};

class WallBannerPopup : public BaseWallBannerPopup {
 public:
  static constexpr const char* PopupName = "WallBannerPopup";
  [[clang::no_destroy]] static inline std::vector<int> onceShowedList;  // in the life of the process

 private:
  void Fill(const InitialData& data) override;

  WIRED(WallBannerButton, pictureButton);
  WIRED(Toggle, dontShowTodayToggle);
};

// The glitter around the news of a reward.
class WallBannerHomeRewardView : public Component {
  void OnStart() override;

  WIRED_SELF(Animator, newEffectMove);
};

class HomeRewardWallBannerPopup : public BaseWallBannerPopup {
 public:
  static constexpr const char* PopupName = "HomeRewardWallBannerPopup";

 private:
  void Fill(const InitialData& data) override;

  WIRED(WallBannerHomeRewardView, homeRewardView);
};

}  // namespace Varek::View::MyPage
