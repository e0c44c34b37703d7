/*
 * Shows the conditions for blocking a raid boss's special move, the progress towards them and the
 * result. The stage lives in the animator's "Status" parameter, which GetStatus reads back, so
 * there is no second copy to keep in step. A result runs as a routine: the view's own animation,
 * the effect loaded for that move, a closing animation and, after a failed block, a wait for the
 * strike. The calls from outside only set flags that the routine checks.
 */
#include "game/view/quest_battle/GveBattleBlockRaidBossSkillUiView.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/data/Format.h"
#include "engine/figures/Figure.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/TextKey.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::View::QuestBattle {

namespace {

// The boss strikes, or can't. The animator's last state is "end".
class LethalWeaponEffect : public Component {
  WIRED(Image, shadeImage);
  WIRED(Image, raysImage);
  WIRED(Figure, bossFigure);
  WIRED(Image, flashImage);
  WIRED_SELF(Animator, animator);
};
PREFAB("Prefab/Varek/Gve/LethalWeaponEffect", LethalWeaponEffect);

constexpr TextKey times{21053};
// Upper limits in seconds, so that an animation or event that never comes can't hold up the
// routine: the pause after a failed block, one animator state, and the whole effect.
constexpr double secondsUntilStrike = 3, longestAnimation = 4, longestEffect = 8;

// Until the state that the animator is in has played once, or has given way to another.
class WaitForAnimation final : public WaitFor<WaitForAnimation> {
 public:
  // Remembers the state found at construction. After setting a trigger, let a frame pass first, or
  // the state being left is the one waited for.
  explicit WaitForAnimation(Ref<Animator> animator)
      : animator(std::move(animator)), state(this->animator->CurrentState().name) {}
  bool IsOver() override {
    const auto now = animator->CurrentState();
    return now.name != state || now.normalizedTime >= 1 || time.IsOver();
  }

 private:
  Ref<Animator> animator;
  std::string state;
  Seconds time{longestAnimation};
};

// An effect that is gone or has no animator counts as ended, so the loop in PlayEffect can't hang
// on it.
bool HasEnded(const Ref<SceneObject>& effect) {
  const auto animator = effect ? effect->GetComponent<Animator>() : nullptr;
  return !animator || animator->CurrentState().IsName("end");
}

}  // namespace

void GveBattleBlockRaidBossSkillUiView::InitCondition(int element1, int element2, int element3, int needCount) {
  UpdateHitCount(0);
  for (size_t i = 0; const int kind : {element1, element2, element3}) {
    // Kinds count from 1 and the icon list from 0. For kind 0 the cast turns -1 into a huge
    // number, which fails the size check, so the icon is null. With kinds 2, 5 and 0, entries 1
    // and 4 are looked up and the third place is hidden.
    const auto place = static_cast<size_t>(kind - 1);
    const auto icon = place < conditionIconList->size() ? SpriteSource::Find(conditionIconList->at(place)) : nullptr;
    omen->conditions[i]->GetObject().SetActive(kind > 0);  // a move may ask for fewer
    counter->conditionIcon[i]->GetObject().SetActive(kind > 0);
    omen->conditions[i]->ConditionIcon()->SetSprite(icon);
    omen->conditions[i]->ConditionText()->SetText(GvgBattle::NameOfWeaponKind(kind));
    // The index moves on here, at its last use, so omen and counter fill the same place in each
    // round.
    counter->conditionIcon[i++]->SetSprite(icon);
  }
  omen->prepareConditionText->SetText(std::to_string(needCount) + times());
  counter->conditionText->SetText(std::to_string(needCount));
}

void GveBattleBlockRaidBossSkillUiView::UpdateTimeGauge(float remainTime, float totalTime) {
  // With 5 of 20 seconds left the gauge stands at 0.25. A total of zero gives an empty gauge
  // instead of a division by zero.
  counter->countingTimeGauge->SetFillAmount(totalTime > 0 ? std::clamp(remainTime / totalTime, 0.0f, 1.0f) : 0);
}

void GveBattleBlockRaidBossSkillUiView::Reset() {
  SetStatus(StatusType::Hide);
  // The state is also played directly, besides setting the parameter.
  animator->Play("GveBattleRaidBossSkillHide");
}

void GveBattleBlockRaidBossSkillUiView::OnLethalArtEnd() {
  // During a result the end of the move counts as the strike, which releases a routine waiting for
  // it. Otherwise it only clears an announcement or a counter that is still up.
  if (isStartResult)
    isLethalArtEffect = true;
  else if (GetStatus() == StatusType::Omen || GetStatus() == StatusType::Start)
    Reset();  // the relay was away for the result
}

// --- The result

void GveBattleBlockRaidBossSkillUiView::OnBlockSuccess(int effectType, const std::string& skinName,
                                                       Callback<bool> screenMask) {
  StartResult({true, effectType, skinName, {}, std::move(screenMask)});
}

void GveBattleBlockRaidBossSkillUiView::OnBlockFailure(int effectType, const std::string& skinName,
                                                       Callback<> fieldEffectPlay, Callback<bool> screenMask) {
  StartResult({false, effectType, skinName, std::move(fieldEffectPlay), std::move(screenMask)});
}

void GveBattleBlockRaidBossSkillUiView::StartResult(Result result) {
  // Set before the routine starts, because OnLethalArtEffect counts a strike only while a result
  // is running. The flags of the former result are cleared at the same point.
  isStartResult = true;
  isLethalArtEffect = isGameOver = false;
  StartTask(PlayResult(std::move(result)));
}

// Who has not seen the move being charged only sees that something is coming.
Routine GveBattleBlockRaidBossSkillUiView::PlayResult(Result result) {
  if (GetStatus() != StatusType::Start) {
    co_await WaitForStrike();
    isStartResult = false;
    co_return;
  }
  // "Fail" is set when the block has succeeded. In the other case it is reset, so that a trigger
  // left from before can't steer the animation.
  if (result.blockSuccess)
    animator->SetTrigger("Fail");
  else
    animator->ResetTrigger("Fail");
  SetStatus(StatusType::Effect);
  // The animator needs a frame to act on the new status before its current state is worth waiting
  // for.
  co_await NextFrame();
  co_await WaitForAnimation(animator);
  co_await PlayEffect(result);

  animator->SetTrigger("Affect");
  co_await NextFrame();
  co_await WaitForAnimation(animator);
  animator->ResetTrigger("Affect");
  if (!result.blockSuccess) {
    if (result.fieldEffectPlay) result.fieldEffectPlay();
    // The strike may have come while the effect played, in which case neither wait is needed. If
    // it hasn't come after the pause either, the waiting display is shown until it does.
    if (!isLethalArtEffect) co_await Seconds(secondsUntilStrike);
    if (!isLethalArtEffect) co_await WaitForStrike();
  }
  isStartResult = false;
}

Routine GveBattleBlockRaidBossSkillUiView::WaitForStrike() {
  Reset();
  // Leaves the hidden state a frame of its own before the status changes to Waiting.
  co_await NextFrame();
  StartWaiting();
  co_await Until([this] { return isLethalArtEffect; });
  // Resetting without this check would wipe out an omen that began during the wait.
  if (GetStatus() == StatusType::Waiting) StopWaiting();  // the next move may be announced already
}

// The boss in the effect has lost what it has lost in the battle.
Routine GveBattleBlockRaidBossSkillUiView::PlayEffect(const Result& result) {
  const std::string kind = result.blockSuccess ? "unexplode" : "explode";
  // Ids are padded to four digits in the asset names: 7 with a failed block gives
  // "lethal_weapon_explode_effect_0007".
  const auto digits = fmt::format("{:04}", result.effectType);
  const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(
      "lethal_weapon_" + kind + "_effect_prefab/" + digits, "lethal_weapon_" + kind + "_effect_" + digits);
  // Without a prefab the effect is skipped and the mask is not raised; PlayResult carries on with
  // its closing animation.
  if (!prefab) co_return;
  if (result.screenMask) result.screenMask(true);  // not before: nobody could fight until a late one has come
  // Placed beside this view and not inside it, under the same parent.
  const auto effect = prefab->Instantiate(GetObject().Parent());
  if (const auto boss = effect->GetComponentInChildren<Figure>(true)) {
    boss->SetSkin(result.skinName);
    boss->ResetSlots();
  }
  SoundManager::Instance()->Play("se_gve", "se_gve@lethal_weapon_" + kind + "_effect_" + digits);
  // Leaves on the animator's "end", on the effect's removal, on game over or after eight seconds.
  // Each of these leads to the lines below, which take the mask off again.
  for (Seconds time(longestEffect); !HasEnded(effect) && !isGameOver && !time.IsOver();) co_await NextFrame();
  if (effect) effect->Destroy();
  if (result.screenMask) result.screenMask(false);
}

}  // namespace Varek::View::QuestBattle
