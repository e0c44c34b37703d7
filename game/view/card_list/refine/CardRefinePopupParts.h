/*
 * Declares a filter for lists of cards as three layers: the popup with its buttons, the scroll
 * view, and the criteria inside it. Each criterion is a BaseCardPopupParts that writes into a
 * settings object it is handed through SetButtonList. When the player turns something on, the
 * criterion raises onChosen, which lets the popup settle conflicts between criteria without
 * knowing their buttons.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/card_list/CardListPopup.h"
#include "game/view/card_list/refine/SkillRefineParts.h"

namespace Varek::View::CardList {

// Every criterion that some list of cards offers, from top to bottom.
class CardRefineCriteria : public Component {
 public:
  using Parts = std::vector<Ref<BaseCardPopupParts>>;

  // Loading is not silent: MaterialCardButtonParts raises onChosen from its SetButtonList if its
  // setting is on. The order here therefore decides which parts already hold the new settings at
  // that moment.
  Parts InOrderOfLoading() const;
  void ShowThoseOf(CardPageType page, CollectionObjectType kind);

  // A single button that stores CardType::MergeMaterial in refineCardType, or the zero value when
  // it is turned off.
  WIRED(MaterialCardButtonParts, materialCardButtonParts);
  WIRED(AcquiredParts, acquiredParts);
  WIRED(LimitBreakGachaTargetParts, limitBreakGachaTargetParts);
  WIRED(LimitBreakSameWeaponOnlyParts, limitBreakSameWeaponOnlyParts);
  WIRED(LimitBreakSameArtOnlyParts, limitBreakSameArtOnlyParts);
  WIRED(AttributeParts, attributeParts);
  WIRED(FavoriteWeponTypeParts, weponTypeParts);
  WIRED(FavoriteProtectorTypeParts, protectorTypeParts);
  WIRED(RarityParts, rarityParts);
  WIRED(MaterialTypeParts, materialTypeParts);
  WIRED(LockParts, lockParts);
  WIRED(SpecialEffectParts, specialEffectParts);
  WIRED(RaidSpecialEffectParts, raidSpecialEffectParts);
  WIRED(InfiniteEvolutionParts, infiniteEvolutionParts);
  WIRED(WeaponAnniversaryParts, weaponAnniversaryParts);
  WIRED(ProtectorAnniversaryParts, protectorAnniversaryParts);
  // Unlike WeponFrontSkillParts below, this part has several rows. It passes their onChosen on as
  // its own, so a listener needs to know the part only.
  WIRED(WeponQuestSkillParts, weponQuestSkillParts);
  WIRED(WeponFrontSkillParts, weponFrontSkillParts);
  WIRED(WeponAutoSkillParts, weponAutoSkillParts);
  WIRED(WeponLimitBreakSkillParts, weponLimitBreakSkillParts);
  WIRED(ProtectorAttributeParts, protectorAttributeParts);
  WIRED(ProtectorWeponTypeParts, protectorWeponTypeParts);
  WIRED(ProtectorSetEffectTypeParts, protectorSetEffectTypeParts);
  WIRED(NightmareEffectTypeParts, nightmareEffectTypeParts);  // no list offers it yet
};

class CardRefineScrollView : public ScrollView {
 public:
  WIRED_AS(CardRefineCriteria, criteria, "content");
};

// The filter of a list of cards.
class CardRefinePopupParts : public CardListPopup {
 public:
  // "Materials only" and the other criteria turn each other off.
  void SetIsOnlyMaterial(bool isOnlyMaterial);
  void OnSetAllResetButton();
  // Cancel takes the path of a reset, so a change to the reset changes both.
  void OnSetAllCancelButton() { OnSetAllResetButton(); }

 protected:
  void OnCreate() override;
  void Initialize() override;

 private:
  WIRED(CardRefineScrollView, scrollView);
  WIRED(Button, resetButton);
  WIRED(CardRefineOkButton, okButton);
};

}  // namespace Varek::View::CardList

namespace Varek {
using View::CardList::CardRefinePopupParts;
}
