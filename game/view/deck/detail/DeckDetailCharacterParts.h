/*
 * Presents the job of a deck by its name, level, icons and figure. The texts and the figure are
 * set by separate calls, so a change of weapon needs ShowAvatar alone.
 */
#pragma once
#include "game/view/character/SpineAvatar.h"
#include "game/view/deck/DeckResetConfirmPopUpParts.h"
#include "game/view/job/JobBonusPopups.h"

namespace Varek::View::Deck {

// The job of a deck under edit, as a figure with the first weapon in its hand.
class DeckDetailCharacterParts : public Component {
 public:
  void Initialize(const CharacterModel& job, const std::string& characterName, bool gvgSpecialEffectIsValid,
                  bool isMultipleCharacter);
  // Initialize calls this too; called alone, it leaves the other parts as they are.
  void SetConfirmGvgSpecialEffectButton(bool isValid) { Card::ShowPart(confirmGvgSpecialEffectButton, isValid); }
  void ShowAvatar(const Ptr<CharacterModel>& shownCharacter, const Ptr<Model::Card::CardModel>& weapon);

 private:
  Routine DisplayMeshRenderer();

  WIRED(Image, avatarShadeSprite);
  WIRED(Character::SpineAvatar, characterAvatar);

 public:
  // Public, unlike the other wired parts, so that the owner can reach the button directly.
  WIRED(JobDetailButton, jobDetailButton);

 private:
  WIRED(Image, characterFavoriteWeponTypeIconImage);
  WIRED(Text, characterNameValueText);
  WIRED(Text, characterLevelValueText);
  WIRED(RoleWeaponIcons, availableWeaponIconList);
  WIRED(Image, multipleIconImage);
  WIRED(JobConfirmGvgSpecialEffectButton, confirmGvgSpecialEffectButton);
  // Set by the first ShowAvatar and not reset, so the figure is set up once per component.
  bool hasAvatar = false;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckDetailCharacterParts;
}
