/*
 * Fills in the texts and icons of a job and brings up its figure. Initialize writes the texts and
 * icons, and ShowAvatar deals with the figure alone. The first ShowAvatar sets the figure up and,
 * once it is there, keeps its mesh hidden for two frames; later calls update the same figure.
 */
#include "game/view/deck/detail/DeckDetailCharacterParts.h"

#include "engine/core/Log.h"
#include "engine/motion/Animator.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Deck {

void DeckDetailCharacterParts::Initialize(const CharacterModel& job, const std::string& characterName,
                                          bool gvgSpecialEffectIsValid, bool isMultipleCharacter) {
  characterFavoriteWeponTypeIconImage->SetSprite(
      LocalImageAssetProvider::GetCardDetailTypeSmallImage(job.FavoriteWeapon()));
  if (characterName.empty())
    Log::Error("キャラクター名が空です");
  else
    characterNameValueText->SetText(characterName);
  // Only negative levels are refused, and then the old text stays while the icons below are still
  // set. Level 5 of 80 reaches the label as "5/80".
  if (job.Level() < 0) {
    Log::Error("キャラクターレベルの値が不正です");
  } else if (job.MaxLevel() < 0) {
    Log::Error("キャラクターMaxレベルの値が不正です");
  } else {
    characterLevelValueText->SetText(JobParts::LevelLabel(fmt::format("{}/{}", job.Level(), job.MaxLevel())));
  }
  availableWeaponIconList->Show(job.IsFrontRole());
  SetConfirmGvgSpecialEffectButton(gvgSpecialEffectIsValid);
  Card::ShowPart(multipleIconImage, isMultipleCharacter);
}

void DeckDetailCharacterParts::ShowAvatar(const Ptr<CharacterModel>& shownCharacter,
                                          const Ptr<Model::Card::CardModel>& weapon) {
  // The exchange returns the old flag and sets it at once, so a second call takes the update path
  // even if the first figure has not arrived yet.
  if (std::exchange(hasAvatar, true)) {
    // A figure that arrives while the player looks at details has not been shown to its end.
    characterAvatar->ShowAvatarMesh(true);
    Card::ShowPart(avatarShadeSprite, true);
    characterAvatar->ReInitialize(shownCharacter, weapon);
    return characterAvatar->UpdateCardModel(weapon);
  }
  characterAvatar->Animator()->SetInteger("RoleType", 1);
  characterAvatar->Initialize(shownCharacter, weapon, characterAvatar->GetObject().GetTransform().Scale(),
                              Guarded(this, [this](Ref<Animator>) {
                                // On an inactive object the routine is not started; the next
                                // ShowAvatar then shows the mesh and the shade.
                                if (GetObject().IsActive()) StartTask(DisplayMeshRenderer());
                              }));
}

// The first frames of a new figure show no pose yet.
Routine DeckDetailCharacterParts::DisplayMeshRenderer() {
  characterAvatar->ShowAvatarMesh(false);
  co_await EndOfFrame();
  co_await EndOfFrame();
  characterAvatar->ShowAvatarMesh(true);
  Card::ShowPart(avatarShadeSprite, true);
}

}  // namespace Varek::View::Deck
