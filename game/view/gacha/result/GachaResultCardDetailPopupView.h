#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/model/card/CardModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/figure/EnemySpineShaderView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/text/HyphenationTextComponent.h"
#include "game/view/gacha/GachaPopupData.h"
#include "game/view/gacha/pickup/GachaPickupParts.h"

namespace Varek::View::Gacha {

enum class GachaResultCardSkillTab { Quest, Gvg, GvgSupport, LimitBreak };

// One skill or art of a card, with the lines that its kind has.
class GachaResultSkillDescriptionView : public Component {
 public:
  void SetUI(const CardModel& cardModel, GachaResultCardSkillTab skillType, bool isArt);

 private:
  struct Values {
    std::string name, description;
    int sp{}, leadTime{}, duration{};
    std::string attackRange;
  };
  enum class Kind { Weapon, Nightmare, LimitBreak };
  void Show(Kind kind, const Values& skill);

  WIRED(Image, skillIconImage);
  WIRED(Text, skillIconName);
  WIRED(Text, spAmountText);
  WIRED(Text, attackRangeText);
  WIRED(Text, prepareTimeText);
  WIRED(Text, castTimeText);
  WIRED(Text, limitBreakText);
  WIRED(Text, descriptionText);
};

class GachaResultDescriptionTabView : public Component {
 public:
  void SetOn(bool isOn);

  WIRED(Button, tabOff);
  WIRED(Image, tabOn);
  WIRED(Text, nameText);
};

// The skills of a card behind tabs. It has as many as the card has kinds of skills.
class GachaResultCardDescriptionView : public Component {
 public:
  void Init(Ptr<CardModel> cardModel);
  void OnTabClick(GachaResultCardSkillTab skillType);

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(GachaResultDescriptionTabView, gachaResultDescriptionTabViews, 4);  // by GachaResultCardSkillTab
  WIRED(GachaResultSkillDescriptionView, skillView);
  Ptr<CardModel> cardModel;
};

// "GachaResultCardDetailPopup": a card that has just been drawn, with its skills and the beginning of its story.
class GachaResultCardDetailPopupView : public PopupView {
 public:
  using InitialData = GachaResultCardDetailPopupData;

  bool SetData(const BaseInitialData& data) override;
  void SetStory();  // shows the story, or hides it again

 protected:
  void OnCreate() override;

 private:
  class StoryView : public Component {
   public:
    WIRED(ScrollView, storyScroll);
    WIRED(HyphenationTextComponent, cardStoryText);

   protected:
    void OnCreate() override { cardStoryText->GetObject().SetParent(storyScroll->Content().Get(), false); }
  };
  class JobIcon : public Component {
   public:
    void Show(int characterMstId);  // 0: the card has brought none

   private:
    WIRED(Image, cardImage);
    PictureLoad iconLoad;
  };
  void ShowPicture(const InitialData& shown);
  void ShowNumbers(const CardModel& card, bool isLevelMax);

  WIRED(Image, cardImage);
  WIRED(Common::EnemySpineShaderView, enemySpineShaderView);
  WIRED(GachaPickupTitleView, gachaResultCardDetailTitleView);
  WIRED(Image, cardAttributeImage);
  WIRED(Text, cardLevelText);
  WIRED(Text, cardCostText);
  WIRED(GachaPickupStatsView, gachaResultCardDetailStatusView);
  WIRED(JobIcon, gachaResultCardDetailJobStatusView);
  WIRED(GachaResultCardDescriptionView, gachaResultCardDescriptionView);
  WIRED(StoryView, gachaResultCardStoryView);
  WIRED(Button, cardStoryButton);
  WIRED(HidePagePopupButton, okBtn);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaResultCardDetailPopupView;
}  // namespace Varek
