#pragma once
#include "game/manager/quest_battle/ui/DeckCardPictures.h"
#include "game/view/quest_battle/QuestBattleControls.h"
#include "game/view/quest_battle/QuestTutorialViews.h"

namespace Varek::Manager::QuestBattle {

// The five cards and the one art that are lent for the tutorial's battle, with the tabs that switch between them. A
// used card is not replaced.
class QuestTutorialDeck : public Component {
 public:
  Ref<QuestTutorialController> controller;

  Routine LoadCardSprite();  // the cards begin to rise when it ends
  Routine LoadArtSprite();

  void CardDeckEnableChange(bool enable);
  void CardCoolTimeEffect(float actionDelayTime);
  Routine DeckRefreshByUseSkill(int cardDataId, float actionDelayTime);

  void EnableArtTab() { closeSkillTab->SetInteractable(true); }
  void ShowArts(bool isShown) { artListWindow->SetBool("Art", isShown); }
  void EnableArt() { artButton->SetInteractable(true); }
  void UnselectArt() { artButton->ArtButtonSelected()->GetObject().SetActive(false); }

 private:
  using Card = Ref<View::QuestBattle::QuestTutorialSkillCardButtonView>;

  void OnCreate() override { closeSkillTab->SetInteractable(false); }
  Routine CreateDeck(float delay);
  void CreateArt();
  Vector2 SlotPosition(size_t slot) const;

  class Hand : public Component {
   public:
    WIRED_LIST(Image, deckCardPosition, 5);
    WIRED_TEMPLATE(View::QuestBattle::QuestTutorialSkillCardButtonView, deckCardPrefab);
  };

  WIRED(Hand, deckCardGroup);
  WIRED(CanvasGroup, artCardGroup);
  WIRED_TEMPLATE(View::QuestBattle::QuestTutorialShowConfirmArtButton, artCardPrefab);
  WIRED(View::QuestBattle::QuestTutorialTapControllButtonView, closeArtTab);
  WIRED(View::QuestBattle::QuestTutorialTapControllButtonView, closeSkillTab);
  WIRED(Image, tabMark);
  WIRED_SELF(Animator, artListWindow);
  WIRED_SELF(DeckCardPictures, deckCardAssets);
  AUTHORED(std::vector<int>, cardMstId);
  AUTHORED(int, artCardMstId);

  std::vector<Card> skillCardList;
  Ref<View::QuestBattle::QuestTutorialShowConfirmArtButton> artButton;
};

}  // namespace Varek::Manager::QuestBattle
