/*
 * Runs the display of a god that two guilds race to call. InitCondition lays out what the call
 * needs, and UpdateCount then moves the needle and sets how fast the heart beats. The film has two
 * ways in: PrepareUltimateArtMovie stores a god for the success animation to start, while
 * UltimateArtMoviePlay names one directly; both end in PlayFilm, which holds at most one film.
 * hidesFilm must be assigned before a film is asked for, since calling an empty std::function
 * throws. Waiting work runs as coroutines, so conditions are checked again after a wait.
 */
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateSummonUiView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/data/Format.h"
#include "engine/motion/AnimationEvents.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/art/UltimateArtAssetLoader.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/ultimate_art/UltimateArtMethodMstModel.h"
#include "game/view/common/Copies.h"
#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::GvgBattle {

ANIMATION_EVENT(GvgBattleUltimateSummonUiView, PlayUltimateArtMovie);

namespace {
// The needle leans at most 50 degrees to either side.
constexpr float maxAngle = 50, hitScale = 100, hitTime = 3, affectTime = 1;
// Seconds between beats at the start, and the interval at or below which the fast sound replaces
// the slow one.
constexpr float HeartBeatDuartionMax = 5, HeartBeatSePartitionNum = 2;
// The way to the goal is cut into five steps, and a number above 10'000 is a god under test:
// 10'003 stands for god 3.
constexpr int HeartBeatDuartionPartitionNum = 5, firstTestedGod = 10'000;

// Tests pass on the god itself.
int GodTypeOf(int artMstId) {
  return artMstId > firstTestedGod ? artMstId - firstTestedGod
                                   : Model::Art::ArtMstModelRepository::GetGodTypeByArtId(artMstId);
}
}  // namespace

void GvgBattleUltimateSummonUiView::OnCreate() {
  heartBeatEffect->GetObject().SetActive(false);
  arrowVectorEffect->GetObject().SetActive(false);
}

void GvgBattleUltimateSummonUiView::OnDestroy() {
  // PlayFilm creates the film without handing it this window as a parent, so it is destroyed
  // explicitly here.
  if (film) film->GetObject().Destroy();
}

// --- What it takes

void GvgBattleUltimateSummonUiView::InitCondition(int artId, int ultimateArtMethodMstId) {
  const auto method =
      Model::UltimateArt::UltimateArtMethodMstModelRepository::GetByUltimateArtMethodMstId(ultimateArtMethodMstId);
  // The window can be set up again for another god, so the copies of the last one go first.
  DestroyCopies(conditionViewsList);
  DestroyCopies(weaponIconsList);
  for (const int element : method.GetValidElementList()) {
    // Kinds count from 1 and icons from 0, so kind 1 takes the first icon. Kind 0 would wrap round
    // to a huge size_t, fail the bound below and get a null icon instead of a read outside the
    // list.
    const auto place = static_cast<size_t>(element - 1);
    const auto icon = place < conditionIconList->size() ? SpriteSource::Find(conditionIconList->at(place)) : nullptr;
    const auto row = AddCopy(Ref<GvgBattleConditionView>(conditionViewPrefab), omen->conditionViewsRoot.Get());
    row->ConditionIcon()->SetSprite(icon);
    row->ConditionText()->SetText(NameOfWeaponKind(element));
    conditionViewsList.push_back(row);
    weaponIconsList.push_back(AddCopy(Ref<Image>(weaponIconPrefab), contest->weaponIconsRoot.Get()));
    weaponIconsList.back()->SetSprite(icon);
  }
  needCount = method->needCount;
  omen->artNameText->SetText(Model::Art::ArtMstModelRepository::GetByArtId(artId)->name);
  omen->prepareConditionText->SetText(Format(LocalizationManager::Localize(923644), "#d25b2eff", needCount));
  contest->conditionText->SetText(std::to_string(needCount));
  ownCount = enemyCount = 0;
  // Called directly because UpdateCount would return early for 0 to 0, although the goal may have
  // changed.
  ShowCounts();
}

void GvgBattleUltimateSummonUiView::UpdateCount(int own, int enemy) {
  if (ownCount == own && enemyCount == enemy) return;
  ownCount = own;
  enemyCount = enemy;
  ShowCounts();
}

void GvgBattleUltimateSummonUiView::ShowCounts() {
  contest->ownCountText->SetText(std::to_string(ownCount));
  contest->enemyCountText->SetText(std::to_string(enemyCount));
  // A goal of 0 is raised to 1, which keeps the clamp's bounds in order and the division below
  // away from zero.
  const int lead = enemyCount - ownCount, most = std::max(needCount, 1);
  // Negative when the own guild is ahead. With a goal of 10 and 6 to 1, the lead is -5 and the
  // needle turns to 50 * -5 / 10 = -25 degrees; a lead beyond the goal stops at 50.
  contest->gaugeArrow->GetObject().GetTransform().SetRotation(
      maxAngle * static_cast<float>(std::clamp(lead, -most, most)) / static_cast<float>(most));
  // The leading guild sets the pace. A goal of 10 gives steps of 2: 6 collected makes 6 / 2 - 1 =
  // 2 and a beat each 5 - 2 = 3 seconds, and 10 collected brings it to 1 second, the shortest.
  // Below the first step it stays at 5.
  const int step = std::max(needCount / HeartBeatDuartionPartitionNum, 1);
  const float progress = static_cast<float>(std::max(ownCount, enemyCount)) / static_cast<float>(step) - 1;
  heartBeatDuartion = std::max(HeartBeatDuartionMax - std::ceil(std::max(progress, 0.0f)), 1.0f);
}

void GvgBattleUltimateSummonUiView::UltimateSummonChangeFace(const SpritePtr& picture, const SpritePtr& circle) {
  // Without a round picture the plain one fills both places.
  godFace->summonFace->SetSprite(circle ? circle : picture);
  godFace->circleFrontButton->SetSprite(picture);
}

// --- The heart that beats faster

void GvgBattleUltimateSummonUiView::SetHeartBeatEffectObject(bool isSet) {
  heartBeatEffect->GetObject().SetActive(isSet);
  if (!isSet) return heartBeat.Stop();
  // A beat that is running goes on, so repeated calls don't lay a second loop over the first.
  if (!heartBeat.IsRunning()) heartBeat = StartTask(PlayHeartBeat());
}

Routine GvgBattleUltimateSummonUiView::PlayHeartBeat() {
  // Where this content is blocked, the effect object stays on but no beat is played.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2)) co_return;
  const auto sounds = DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>();
  while (true) {
    if (const auto animator = heartBeatEffect->GetComponent<Animator>()) animator->Play("Beat");
    SoundManager::Instance()->Play(heartBeatDuartion <= HeartBeatSePartitionNum ? sounds->SeFastHeartBeat()
                                                                                : sounds->SeSlowHeartBeat());
    // Read afresh on each round: a new count changes the pace from the next wait on, not the one
    // under way.
    co_await Seconds(heartBeatDuartion);
  }
}

// --- Looks

bool GvgBattleUltimateSummonUiView::CheckAnimatorStatus(const std::string& statusName) const {
  return ultimateAnimator->CurrentState().IsName(statusName);
}

void GvgBattleUltimateSummonUiView::CheckSiegeModeRes(bool isField, int stateNum) {
  constexpr int preparing = static_cast<int>(Data::GvgBattle::GvgBattleUltimateArtStatusType::PrePare);
  ultimateAnimator->SetBool("isField", isField);
  // Off the field the look is entered directly. A state before PrePare comes in from hiding, a
  // later one starts at the chance itself.
  if (!isField)
    ultimateAnimator->Play(stateNum < preparing ? "GvgBattleUltimateChanceFromHide" : "GvgBattleUltimateChance");
}

Routine GvgBattleUltimateSummonUiView::StartAffect() {
  ultimateAnimator->SetTrigger("Affect");
  co_await Seconds(affectTime);
  // Takes back a trigger that no transition has used by now, so that it can't fire later.
  ultimateAnimator->ResetTrigger("Affect");
}

// --- The god comes

void GvgBattleUltimateSummonUiView::PrepareUltimateArtMovie(int artId, bool isOwnGods) {
  // Kept because the animation event that starts the film brings no arguments.
  artMstId = artId;
  isOwn = isOwnGods;
  successText->SetText(LocalizationManager::Localize(isOwn ? 923645 : 923646));
}

void GvgBattleUltimateSummonUiView::PlayUltimateArtMovie() {
  if (hidesFilm()) return;
  if (const int godType = Model::Art::ArtMstModelRepository::GetGodTypeByArtId(artMstId))
    StartTask(PlayFilm(godType, artMstId, isOwn));
}

void GvgBattleUltimateSummonUiView::UltimateArtMoviePlay(int godType, bool isOwnGods) {
  // A test number such as 10'003 plays god 3, but goes on whole as the art's id.
  StartTask(PlayFilm(godType > firstTestedGod ? godType - firstTestedGod : godType, godType, isOwnGods));
}

Routine GvgBattleUltimateSummonUiView::PlayFilm(int godType, int artId, bool isOwnGods) {
  // A request made while a film is still held is dropped, not queued.
  if (film) co_return;
  film = GvgBattleUltimateArtMoviePartsView::Create();
  co_await film->StartTask(film->InitUltimateArtMovie(godType));
  // Loading takes time, and the film may have become unwanted meanwhile.
  if (hidesFilm()) co_return film->GetObject().Destroy();  // since a moment
  film->PlayUltimateArtMovie(isOwnGods, artId, godType);
  // Ends when the film is gone by itself or has to be hidden; in the second case it still exists
  // and is ended here.
  co_await Until([this] { return !film || hidesFilm(); });
  if (film) film->End(0, isOwnGods);
}

Routine GvgBattleUltimateSummonUiView::UltimateAttackEffect(float delay, int artId, bool isOwnGods) {
  co_await Seconds(delay);
  const int godType = GodTypeOf(artId);
  if (godType == 0) co_return;
  const auto hit = co_await UltimateArtAssetLoader::LoadUltimateArtAttackEffectParts(godType);
  if (!hit) co_return;
  // Played after the load has succeeded, so there is no sound without a hit to see.
  SeManager::PlayUltimateSe("se_gvg", godType, true);
  const auto effect = hit->Instantiate(&GetObject());
  effect->GetTransform().SetLocalPosition({});
  effect->GetTransform().SetScale({hitScale, hitScale});
  effect->GetTransform().SetMirrored(isOwnGods);
  Common::EffectDelFactory::AddEffectDelComponent(effect, true, hitTime);
}

}  // namespace Varek::View::GvgBattle
