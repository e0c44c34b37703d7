/*
 * Declares the view for a single card, which brings together its picture, rarity, numbers,
 * evolution and lock state with an area for either the skills or the story. Init takes the card
 * together with its story and an optional effect series, and the public setters then change single
 * aspects of what is on screen. The view remembers in two flags whether the story and the series
 * are chosen. The Activate and Hide calls only switch parts on or off and leave those flags alone.
 */
#pragma once
#include "game/model/card/CardPages.h"
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/LimitBreakIcon.h"
#include "game/view/card_detail/CardDetailAreas.h"
#include "game/view/card_merge/BaseCardImage.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/figure/EnemySpineShaderView.h"

namespace Varek::View::CardDetail {

class CardDetailIcon : public Component {
 public:
  void SetCardDetailIconView(CardDetailType cardDetailType);

 private:
  WIRED_SELF(Image, cardDetailIconImage);
};

// One card in full. Below its name it shows the numbers and skills, or in their place the story.
class CardDetailParts : public Component {
 public:
  using ArtSkillType = CardDetail::ArtSkillType;
  static constexpr int infiniteEvolutionCount = 2;

  // Without data the card is a preview, and its numbers are called the highest.
  void Init(const CardModel& cardModel, const CardStory& story, const std::optional<EffectSeries>& effectSeries,
            bool existData);
  void SetLeftRightButtonView(const CardPages& pages, const CardModel& shown);
  void OnSetLockIcon(bool isLock);
  void OnSetLockIconButton(bool isLock);
  void OnSetCardStoryParts(bool isStory);
  void OnSetSeriesParts(bool isShown);
  bool IsCardStory() const { return isCardStory; }
  // Hides or shows the two switch buttons together. The chosen page is not touched, so IsCardStory
  // keeps its answer while the buttons are hidden.
  void ActivateStoryParts(bool isActive) { Card::ShowPart(storyChangeButtonParts, isActive); }
  void ActivateLockIconParts(bool isActive) { Card::ShowPart(lockIconButtonParts, isActive); }
  // Takes no flag, unlike the two calls above, so it can only switch the picture off.
  void HideCardImage() { Card::ShowPart(baseCardImage, false); }
  void HideEffects();  // what wouldn't fade with the page

 protected:
  void OnCreate() override;

 private:
  // Both buttons sit under one component, so ActivateStoryParts needs a single call for the pair.
  class StorySwitch : public Component {
   public:
    WIRED(Button, storyChangeButton);
    WIRED(Button, statusChangeButton);
  };
  class LockButtons : public Component {
   public:
    WIRED(Button, lockIconCloseButton);  // while the card is locked
    WIRED(Button, lockIconOpenButton);
  };
  class Levels : public Component {
   public:
    WIRED(Card::LevelValue, levelValue);
    WIRED(Card::LevelMaxValue, levelMaxValue);
  };

  void ShowPicture(const CardModel& card);
  void ShowRarity(int rarity);
  void ShowNumbers(const CardModel& card, bool isMax);
  void ShowEvolution(const CardModel& card);
  void ShowAreas();

  WIRED(BaseCardImage, baseCardImage);
  WIRED(Common::EnemySpineShaderView, enemySpineShaderView);
  WIRED_LIST(Particles, rarityEffectList, 4);  // from CardRarity::S on
  WIRED(Image, cardRarityImage);
  WIRED(EvolutionIcon, evolutionIcon);
  WIRED(Card::EvolutionCount, evolutionCount);
  WIRED(LimitBreakIcon, limitBreakIcon);
  WIRED(LockButtons, lockIconButtonParts);
  WIRED(StorySwitch, storyChangeButtonParts);
  WIRED(CardDetailIcon, cardDetailTypeIcon);
  WIRED(CardName, cardName);
  WIRED(AttributeIcon, attributeIcon);
  WIRED(Card::CostValue, costValue);
  WIRED(Levels, LevelParts);
  WIRED(Card::TotalPowerValue, totalPowerValue);
  WIRED(Card::StatusValue, cardStatusParts);
  WIRED(CardSkillParts, cardSkillParts);
  WIRED(ArtParts, artParts);
  WIRED(SeriesParts, seriesParts);
  WIRED(Button, protecterSetChangeButton);
  WIRED(Button, skillChangeButton);
  WIRED(CardStoryParts, cardStoryParts);

 public:
  // Public, unlike the other wired parts, so that code outside the class can reach the two
  // buttons.
  WIRED(Button, leftButton);
  WIRED(Button, rightButton);

 private:
  PictureLoad pictureLoad;
  CardType cardType{};
  // Both start as false, so a new view begins outside the story. Only isCardStory can be read from
  // outside.
  bool isCardStory = false, isSeries = false;
};

}  // namespace Varek::View::CardDetail

namespace Varek {
using View::CardDetail::CardDetailParts;
}
