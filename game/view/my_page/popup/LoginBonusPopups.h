#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/card/CardModel.h"
#include "game/model/my_page/LoginBonusModels.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/popup/HidePopupButtons.h"
#include "game/view/my_page/popup/DescriptionPartsView.h"
#include "game/view/my_page/popup/StampPartsView.h"

namespace Varek::View::MyPage {

// A bonus with all its days, and how far the player has come in it.
struct LoginBonus {
  LoginBonusDataModel progress;
  LoginBonusMstModel master;
  std::vector<LoginBonusRewardMstModel> days;

  std::string TodayText() const;  // a line for each reward
};

// What a popup of login bonuses is opened with. Only the joined one has several; the last is its stamp card.
struct LoginBonusPopupBaseData {
  std::string popupName;
  std::vector<LoginBonus> bonuses;
};

class BaseLoginBonusPopup : public PopupView {
 public:
  static std::string Currency();
  bool SetData(const BaseInitialData& data) final;

 protected:
  virtual void Fill(const std::vector<LoginBonus>& bonuses) = 0;

 private:
  WIRED(Image, assetBackgroundImage);  // the popup's own until the bonus's has come
  WIRED(Common::HideLoginBonusPopupButton, closeButton);
  PictureLoad pictureLoad;
};

class NormalLoginBonusPopup : public BaseLoginBonusPopup {
 public:
  static constexpr const char* PopupName = "NormalLoginBonusPopup";

 private:
  void Fill(const std::vector<LoginBonus>& bonuses) override;

  WIRED(Text, nameText);
  WIRED(Text, todayBonusText);
  WIRED(Text, totalCountText);
};

// A place for each day of a bonus. Today's is stamped when the popup has opened.
class StampCardPopup : public BaseLoginBonusPopup {
 public:
  void DoShow(SceneObject& container, Callback<> action, float delay) override;

 protected:
  void LayOutStamps(const LoginBonus& bonus);

 private:
  Routine SetSprites();
  void StampToday();

  WIRED(ScrollView, rewardList);
  WIRED_TEMPLATE(StampPartsView, rewardPartsPrefab);
  std::vector<Ref<StampPartsView>> rewardPartsList;
  LoginBonus card;
};

class NormalAndEventLoginBonusPopup : public StampCardPopup {
 public:
  static constexpr const char* PopupName = "NormalAndEventLoginBonusPopup";

 private:
  void Fill(const std::vector<LoginBonus>& bonuses) override;

  WIRED(Text, totalCountText);
  WIRED(ScrollView, descriptionList);
  WIRED_TEMPLATE(DescriptionPartsView, descriptionPartsPrefab);
};

// The card that waits at the end of a bonus.
class PickUpCardParts : public Component {
 public:
  enum class PickupType { Front = 1, Auto, Quest };

  void SetCard(const Model::Card::CardModel& card, PickupType pickupType);

 private:
  void ShowWeapon(const Model::Card::CardModel& card, PickupType pickupType);

  WIRED(Image, rewardImage);
  WIRED(Image, rareImage);
  WIRED(Image, typeIconImage);
  WIRED_LIST(Text, statusValueTexts, 4);
  WIRED(Text, costValueText);
  WIRED_LIST(Image, skillTypeImages, 3);
  WIRED(Image, artIconImage);
  WIRED(Text, skillNameText);
};

// A bonus of its own, which also shows the reward of its last day.
class SpecialLoginBonusPopup : public StampCardPopup {
 public:
  static constexpr const char* PopupName = "SpecialLoginBonusPopup";

 private:
  void Fill(const std::vector<LoginBonus>& bonuses) override;

  WIRED(Text, nameText);
  WIRED(Text, todayBonusText);
  WIRED(Text, titleText);
  WIRED(Text, rewardNameText);
  WIRED(PickUpCardParts, pickUpCardParts);
};

}  // namespace Varek::View::MyPage
