#pragma once
#include "game/data/shop/RoyalUserType.h"
#include "game/net/my_page/MyPageRecords.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

using Model::Shop::RoyalUserType;
using Net::Http::MyPage::RoyalUserServiceInfo;

// A pass that the player holds.
class RoyalUserInfo : public Component {
 public:
  void Initialize(RoyalUserType royalUserType, const RoyalUserServiceInfo& royalUserServiceInfo);

  static std::string GetNameText(RoyalUserType type);
  static std::string GetCareerText(int careerCount);
  static std::string GetValidTimeText(int64_t endTime);

 private:
  WIRED(Image, itemImage);
  WIRED(Text, itemNameText);
  WIRED(Text, careerCountText);
  WIRED(Text, validTimeText);
  WIRED(Text, serviceMessageText);
};

class RoyalUserServiceInfoCloseButton : public BaseButton<IMyPageEventHandler> {
  void Execute(IMyPageEventHandler& controller) override {
    controller.OnRoyalUserCloseClicked(GetComponentInParent<PopupView>());
  }
};

// The passes that the player holds, one below the other. Without any it doesn't open.
class RoyalUserServiceInfoPopup : public PopupView {
 public:
  static constexpr const char* PopupName = "RoyalUserServiceInfoPopupParts";

  struct InitialData {
    std::map<RoyalUserType, RoyalUserServiceInfo> royalUserServiceInfos;  // only those that are held

    static InitialData Of(const GetMyPageInfoRes& home);
  };
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED_LIST(RoyalUserInfo, royalUserInfos, 3);
  WIRED(RoyalUserServiceInfoCloseButton, closeButton);
  AUTHORED(float, rowHeight, 0.0f);  // the layout has room for all of them
};

}  // namespace Varek::View::MyPage
