#include "game/controller/my_page/HomeCharacter.h"

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/asset_bundle/character/CharacterAssetLoader.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::Controller::MyPage {

namespace {

constexpr double fadeInTime = 0.5, SpineResetDuration = 0.5;

}  // namespace

void HomeCharacter::OnEnable() {
  if (mypageCharacterMstId > 0) Show(mypageCharacterMstId);
}

void HomeCharacter::Show(int characterMstId) {
  mypageCharacterMstId = characterMstId;
  loading.Stop();
  if (art) art->Destroy();
  loading = StartTask(LoadArt());
}

Routine HomeCharacter::LoadArt() {
  PENDING("gives the art materials of its own, for the light on its edges (CharacterSpineShaderView)");
  const auto job = CharacterModelRepository::MakeByCharacterMstId(mypageCharacterMstId);
  const auto prefab = co_await CharacterAssetLoader::LoadCharacterSpineLPrefab(job);
  if (!prefab) co_return;
  art = prefab->Instantiate(&characterSpineShaderView->GetObject());
  InitSpine();
}

void HomeCharacter::InitSpine() {
  characterSpineShaderView->SetAlpha(0);
  Tween::Fade(characterSpineShaderView, 1, fadeInTime).SetEase(Ease::Linear);
}

void HomeCharacter::ResetTransform() {
  Tween::Move(Ref(&GetObject()), {0, 0}, SpineResetDuration).SetEase(Ease::InOutQuad);
  Tween::Scale(Ref(&GetObject()), 1, SpineResetDuration).SetEase(Ease::InOutQuad);
  spineRimLightView->SetRimRangeBySpineScale(1);
}

}  // namespace Varek::Controller::MyPage
