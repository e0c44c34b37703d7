#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/model/item/ItemModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/CommonButtonView.h"
#include "game/view/common/object/ObjectPartView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gacha/button/GachaOneTimeButtonView.h"

namespace Varek::View::Gacha {

// One of the bonuses that a draw offers. A touch chooses it, another one lets go of it.
class GachaStepupLapBonusParts : public Component {
 public:
  void Initialize(const GachaMstContainer& masters, const GachaMstContainer::Jobs& jobs, const GachaSeriesModel& series,
                  Model::Gacha::GachaBonus bonus, Callback<> selectCallback);
  const Model::Gacha::GachaBonus& GachaBonusMstModel() const { return bonusMstModel; }
  const Model::Gacha::GachaBonusDetails& Contents() const { return contents; }
  bool IsToggleOn() const { return isToggleOn; }
  bool Selectable() const { return selectable; }
  void SetToggle(bool isOn);
  void SetUnselectableView();  // the player has no use for it any more

 private:
  void ShowOne(const GachaMstContainer& masters, const GachaMstContainer::Jobs& jobs);
  void ShowSet();

  WIRED(Button, selectButton);
  WIRED(Image, selectFrameImage);
  WIRED(ObjectPartView, objectPartView);
  WIRED(Image, multiBonusIconImage);
  WIRED(Text, itemNameText);
  WIRED(Text, itemDescriptionText);
  WIRED(Text, unselectableViewText);

  Model::Gacha::GachaBonus bonusMstModel;
  Model::Gacha::GachaBonusDetails contents;
  bool isToggleOn = false, selectable = true;
  PictureLoad setLoad;
};

class GachaStepupLapBonusSelectionOkButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// "GachaStepupLapBonusSelectPopup": before a draw the player chooses one of the bonuses that may come with it.
class GachaStepupLapBonusSelectPopup : public PopupView {
 public:
  struct InitData {
    Ptr<const GachaMstContainer> gachaMstContainer;
    Ptr<GachaSeriesModel> gachaSeriesModel;
    Model::Gacha::GachaBonuses bonusMstModelList;
    Callback<Ref<GachaOneTimeButtonView>> onShowGachaConfirmPopupView;
    Ref<GachaOneTimeButtonView> gachaOneTimeButtonView;
    Callback<> cancelAct, resumeAnimatorAction;
    ItemModel::Holdings itemDataModelList;
    GachaMstContainer::Jobs characterModelList;
  };
  bool SetData(const BaseInitialData& data) override;
  Model::Gacha::GachaBonus SelectBonusMstModel() const;  // or none
  void OnShowGachaConfirmPopupView() { initData.onShowGachaConfirmPopupView(initData.gachaOneTimeButtonView); }

 protected:
  void OnEnable() override;

 private:
  void AddRow(const Model::Gacha::GachaBonus& bonus);
  void FitRows();
  bool IsForOneJob(const IGachaBonusDetailCommonMstModel& content) const;  // an arcana, or what awakens a job
  bool IsCertainlySelectable(const GachaStepupLapBonusParts& row) const;
  bool IsOfNoUse(const GachaStepupLapBonusParts& row) const;
  void Select(const Ref<GachaStepupLapBonusParts>& chosen);

  WIRED(Text, titleTextObject);
  WIRED(Text, descriptionTextObject);
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(GachaStepupLapBonusParts, rewardSelectPrefab);
  WIRED(HidePagePopupButton, cancelBtn);
  WIRED(GachaStepupLapBonusSelectionOkButton, okButton);
  WIRED_AS(CommonButtonView, okButtonView, "okButton");

  InitData initData;
  std::vector<Ref<GachaStepupLapBonusParts>> selectBonusPartsList;
  bool firstOnEnable = true;  // later it has been covered, and lets the page behind it go on
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaStepupLapBonusSelectPopup;
}  // namespace Varek
