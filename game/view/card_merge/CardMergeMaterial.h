#pragma once
#include "game/config/card/CardConfig.h"
#include "game/model/card_merge/CardPreMergeDataModel.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/material/MaterialTextParts.h"
#include "game/view/card/material/MaterialViewList.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::CardMerge {

// What a merge is to consume, side by side, above what it costs and brings. A tap on a place leads to the choice of
// materials.
class CardMergeMaterial : public Component {
 public:
  void Initialize(const MaterialModels& selectedMaterialModelList);
  void SetMaterialcardImage(const MaterialModels& selectedMaterialModelList);
  void PreMerge(const CardPreMergeDataModel& cardPreMergeDataModel, int medalCount);
  void StartMaterialAnimation();
  // A protector's merge shows no medals.
  void SetExperienceCostView(CardType cardType);
  // Moves the places there, to the left of where they begin.
  void OnSetCardGroupScrollButon(int scrollPos);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

  int materialCountmaxNum = CardConfig::MaterialCountMaxNum;

 private:
  class Places : public Component {
   public:
    WIRED_LIST(Card::MaterialPartsView, materialPartsViewList, CardConfig::MaterialCountMaxNum);
  };

  void ShowValues(int money, int experience, int medals);

  WIRED(ScrollingRows<Places>, scrollViewHorizontal);
  WIRED(Button, cardGroupRightArrowButton);
  WIRED(Button, cardGroupLeftArrowButton);
  WIRED(Card::AfterMaterialCountValue, materialCountValue);
  WIRED(Card::ExperienceValue, experienceValue);
  WIRED(Card::MedalValue, medalValue);
  WIRED(Card::CostMoneyValue, costMoneyValue);
};

// The medals that a growth gives for its materials.
class GetMedalParts : public Component {
 public:
  void SetGoldMedalValueParts(int medals) { Show(*goldMedalValueText, medals); }
  void SetSilverMedalValueParts(int medals) { Show(*silverMedalValueText, medals); }
  void SetBronzeMedalValueParts(int medals) { Show(*bronzeMedalValueText, medals); }

 private:
  static void Show(Text& text, int medals);

  WIRED(Text, goldMedalValueText);
  WIRED(Text, silverMedalValueText);
  WIRED(Text, bronzeMedalValueText);
};

}  // namespace Varek::View::CardMerge
