/*
 * Shows a book with pictures of the ordinary field, bursts it and leaves the real field in its
 * place; when time is short or the action was already played, the real field stands from the
 * start. SetupAsync makes that choice in isBook, ShowBook switches between the two sets of
 * objects, and ChangeBackground, which the crack production receives as a callback, drops the
 * book. PlayOpening and DisableOpening both go by isBook, so the choice has to be made before
 * them.
 */
#include "game/view/background/BackgroundSelectionThird.h"

#include "common/asset_bundles/AssetLoader.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/stage/Fold.h"
#include "game/asset_bundle/background/GvgBackgroundAssetLoader.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data/gvg_battle/GvgBackgroundType.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/Awaited.h"

namespace Varek::View::Background {

PREFAB("Prefab/Varek/Background/BackgroundSelectionThird", BackgroundSelectionThird);

using Config::Common::SelectionThirdSEType;

namespace {

constexpr auto actionCount = &Data::GvgBattle::GvgOpeningActionCountValue::gvgOpeningSelectionThirdActionCount;
constexpr int actionLimit = 1;
constexpr float openingTime = 1, openingDelay = 0.2f, laterOpening = 1.2f;

}  // namespace

void BackgroundSelectionThird::OnDestroy() {
  BackgroundSelection::OnDestroy();
  CrackProduction->ClearTweenList();
}

Routine BackgroundSelectionThird::SetupAsync(Ref<DataAsset::GvgBattleResourceData> resourceData, int backgroundType,
                                             Callback<> callback) {
  const auto battle = Model::GvgBattle::GvgBattleModelRepository::FindCurrent();
  // With exactly 50 seconds left before the start there is still time for the book, with 49 there
  // is not. Without a current battle there is no book either.
  const bool isInTime = battle && battle.StartTime() >= battle.Time().AddSeconds(NeedOpeningTime());
  isBook = isInTime && MayBreak(actionCount, actionLimit);
  // Kept before ShowBook puts the book's sky into BackgroundSky, or the real one could not be put
  // back.
  currentBackgroundBattleSky = BackgroundSky;
  currentBackgroundBattleSky->SetParent(GetObject().Parent(), true);
  arena->SetStanding();
  ShowBook(isBook);
  const auto isReady = std::make_shared<bool>();
  gvgBattleResourceData = resourceData;
  // Calls the setup of BackgroundBase directly, so the sky's new parent and the resource data,
  // otherwise the work of FoldingBackground, are set above. It runs beside the loading of the
  // pictures; callback waits for both.
  StartCoroutineFromController(
      BackgroundBase::SetupAsync(resourceData, backgroundType, [isReady] { *isReady = true; }));
  if (isBook) co_await Util::InTime({StartCoroutineFromController(LoadBeforeImage())});
  while (!*isReady) co_await NextFrame();
  if (callback) callback();
}

Routine BackgroundSelectionThird::LoadBeforeImage() {
  const auto sprite = co_await AssetLoader::Whole(GvgBackgroundAssetLoader::LoadGvgBackgroundSprite(
      static_cast<int>(Data::GvgBattle::GvgBackgroundType::Normal), 1, {0.5f, 0.5f}));
  for (const auto& picture : bookField->Pictures())
    if (sprite) picture->SetSprite(sprite);
}

void BackgroundSelectionThird::ShowBook(bool isShown) {
  bookField->GetObject().SetActive(isShown);
  for (SceneObject* part : {&BackgroundBattleWall->GetObject(), BackgroundBattleFloor.Get(), &arena->GetObject(),
                            BackgroundBattleUnderFloor.Get()})
    part->SetActive(!isShown);
  currentBackgroundBattleSky->SetActive(!isShown);
  // Code of the base classes that switches BackgroundSky thus reaches the sky now in use.
  BackgroundSky = isShown ? Ref(&bookField->bookBackgroundBattleSky->GetObject()) : currentBackgroundBattleSky;
}

void BackgroundSelectionThird::TurnPages(float left, float right, float seconds) {
  const std::pair<SceneObject*, float> pages[] = {{&bookField->tranBookFloorLeft->GetObject(), left},
                                                  {&bookField->tranBookFloorRight->GetObject(), right}};
  // With 0 seconds the delay falls away too, so that the folded start position does not come late.
  for (const auto& [page, angle] : pages) Turn(page, {0, angle}, seconds, seconds > 0 ? openingDelay : 0);
}

// The book stays until the battle is on. Loading may have taken so long that the opening isn't played after all.
void BackgroundSelectionThird::DisableOpening(bool, bool isCompleteAction) {
  // The floor halves are always laid flat, since here the pages of the book fold in their stead.
  BackgroundSelection::DisableOpening(true, isCompleteAction);
  if (!isCompleteAction) return TurnPages(-foldedAngle, foldedAngle, 0);
  if (isBook) ChangeBackground();
  CrackProduction->SetComplete(0, false);
}

void BackgroundSelectionThird::PlayOpening(BackgroundOpening opening) {
  if (!isBook) {
    CrackProduction->SetComplete(0, false);
    SetIsShake(false);
    isAlwaysDisplaySky = true;
    // The pages need 1 + 0.2 = 1.2 seconds with their delay, so the opening goes on at the same
    // moment with or without the book.
    Invoke("opening", laterOpening, [this, opening] { OpeningAction(opening); });
    return;
  }
  opening.callback = SelectionAction(actionCount, " -3-", opening);
  TurnPages(0, 0, openingTime);
  Invoke("opening", openingTime + openingDelay, [this, opening] {
    OpeningAction(opening);
    BackgroundBattleHokori->SetActive(true);
  });
}

void BackgroundSelectionThird::ChangeBackground() {
  isBook = false;
  ShowBook(false);
  // Emptied only after the book is hidden; this gives up the pictures' hold on the loaded sprite.
  for (const auto& picture : bookField->Pictures()) picture->SetSprite(nullptr);
}

void BackgroundSelectionThird::StandUp(float cloudTime) {
  arena->StandUp(cloudTime);
  arena->StandUpBuildings();
}

void BackgroundSelectionThird::Break(const BackgroundOpening&, Callback<> done) {
  const auto playSound = [this](SelectionThirdSEType type) {
    SoundManager::Instance()->Play(soundConfig->SeGvgSelectionActionThird(type));
  };
  CrackProduction->Play(playSound, {this, &BackgroundSelectionThird::ChangeBackground}, std::move(done));
}

void BackgroundSelectionThird::StopSelectionSE() const {
  const auto sound = SoundManager::Instance();
  // Both are stopped, since nothing here tells how far the break had got.
  for (const auto type : {SelectionThirdSEType::Noise, SelectionThirdSEType::BreakDisplay})
    if (sound) sound->Stop(soundConfig->SeGvgSelectionActionThird(type));
}

void BackgroundSelectionThird::BigOff() {
  BackgroundSelection::BigOff();
  SwitchForDebug(arena->GetObject());
}

}  // namespace Varek::View::Background
