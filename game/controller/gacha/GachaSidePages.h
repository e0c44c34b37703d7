#pragma once
#include "engine/core/Callback.h"
#include "engine/core/scene/Component.h"
#include "game/config/gacha/GachaContext.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/item/ItemDataModel.h"
#include "game/net/gacha/GachaRateRecords.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Model::Gacha {
class GachaModel;
class GachaMstContainer;
class GachaSeriesModel;
}  // namespace Varek::Model::Gacha

namespace Varek::Controller::Gacha {

// The page of pickups, as the pages beside it know it.
class IGachaPickupPage {
 public:
  struct Shown {
    Ptr<Model::Gacha::GachaSeriesModel> gachaSeriesModel;
    Ptr<Model::Gacha::GachaModel> gachaModel;
    Ptr<const Model::Gacha::GachaMstContainer> gachaMstContainer;
    CharacterModels characterModelList;
    std::vector<ItemDataModel> itemDataModelList;
  };
  virtual Shown WhatIsShown() const = 0;

  virtual bool CheckIfGachaPeriodIsValid() = 0;  // of the series that is shown; says so when it is over
  virtual void StopAllPickupTimer() = 0;
  virtual void GachaPickupPopupCancelButtonClickCallback() = 0;  // the pickups go on
  virtual void ReturnToPickup() = 0;                             // to the animation of the page
  // The list of bonuses covers the page, and later it appears again.
  virtual void HideForBonusDetail() = 0;
  virtual void ReturnFromBonusDetail() = 0;
};

// Opens what can be looked at from the pickups: rates, the card that is featured, bonuses and web pages. A part of the
// gacha's screen, which is an IGachaPickupPage and hands the buttons' events over:
//
//   void OnGachaRateButtonClick() override { sidePages->OnGachaRateButtonClick(); }
class GachaSidePages : public Component {
 public:
  void OnGachaRateButtonClick();
  void OnGachaRatePopupCancelButtonClick(Ref<PopupView> popupView);  // whose lists are gone already
  void OnGachaDetailButtonClick(GachaContext::GachaPickupType pickupType, int cardMstId, int jobMstId);
  void OnGachaBonusDetailButtonClick();
  void OnGachaLegalButtonClick();
  void OnGachaContractButtonClick();
  void OnGachaDetailButtonClick(const std::string& url);  // nothing happens without one

 private:
  IGachaPickupPage& Page() const;
  Callback<> Resume();
  Routine ShowRates();
  Routine ShowRatePictures();
  RoutineOf<std::vector<SpritePtr>> LoadAllGachaRateSprites(std::string assetBundleName,
                                                            std::vector<std::string> resourceNames);
  Routine HideGachaRatePopup(Ref<PopupView> popupView);
  void ShowPage(const std::string& url);
};

}  // namespace Varek::Controller::Gacha
