/*
 * Turns the events that a figure's motions raise by name into calls on its character and on the
 * screen. FigureEvents hands the name to the components of its own object, where the registrations
 * below bind it to a method. SpineMecanimEvents then goes by characterUseType and isSummon: a
 * quest or guild battle starts the character's own check before the screen hears of it, while
 * other modes may reach the screen alone. The two Appear handlers skip that path and only ask for
 * an effect at the enemy's place.
 */
#include "game/view/character/SpineMecanimEvents.h"

#include "engine/motion/AnimationEvents.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/clean/ICleanPlayEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/character/battle/EnemyView.h"
#include "game/view/character/battle/QuestCharacterActionView.h"

namespace Varek::View::Character {

using EventHandler::Battle::IBattleEventHandler;

ANIMATION_EVENT(SpineMecanimEvents, Hit);
ANIMATION_EVENT(SpineMecanimEvents, Hitting);
ANIMATION_EVENT(SpineMecanimEvents, Charge);
ANIMATION_EVENT(SpineMecanimEvents, Active);
ANIMATION_EVENT(SpineMecanimEvents, PlayGimmick);
ANIMATION_EVENT(SpineMecanimEventsInClean, Appear);
ANIMATION_EVENT(SpineMecanimEventsInRecovery, Appear);

static void Report(const std::string& keyName, int userId) {
  CurrentScreen::Send<IBattleEventHandler>([&](auto& screen) { screen.OnSpineEventKeyCheck(keyName, userId); });
}

void FigureEvents::OnCreate() {
  figure->onEvent.Add(
      Guarded(this, [this](const std::string& name) { AnimationEvents::Call(GetObject(), {.operation = name}); }));
}

// Looks two parents up on first need and keeps what it finds; a search that found nothing is
// repeated at the next call. Callers must expect an empty result, as when the figure has no
// grandparent.
Ref<CharacterActionViewBase> SpineMecanimEvents::Owner() {
  const SceneObject* body = GetObject().Parent();
  if (!characterAction && body && body->Parent())
    characterAction = body->Parent()->GetComponent<CharacterActionViewBase>();
  return characterAction;
}

void SpineMecanimEvents::Hit() {
  if (isSummon) return;
  // The quest tutorial has its own check on the character, so its hit bypasses Strike and Relay.
  if (characterUseType != GameType::TutorialQuest) return Strike("Hit");
  if (const auto view = Owner()) {
    view->SpineEventKeyCheckInTutorial("Hit");
    Report("Hit", view->UserId);
  }
}

void SpineMecanimEvents::Active() {
  if (isSummon) return Log::Debug("Howling Effect!!!!!!!~~~~~~~");
  Relay("Active");
}

void SpineMecanimEvents::PlayGimmick() {
  // Must come before the error below: a summon outside a quest is expected and stays silent, while
  // one inside a quest goes on.
  if (isSummon && characterUseType != GameType::Quest) return;  // every howl has this key
  if (characterUseType != GameType::Quest)
    return Log::Error("ギミックはQuestでしか使えないので、Keyが間違っています！！！");
  const auto view = Owner();
  if (!view) return;
  StartTask(view->SpineEventKeyCheck("PlayGimmick"));
  CurrentScreen::Send<IBattleEventHandler>([&](auto& screen) { screen.OnSpineEventKeyGimmick(view->isEnemy); });
}

// The body of a raid boss strikes for all the parts that have acted.
void SpineMecanimEvents::Strike(const std::string& keyName) {
  // Any other kind of character gives null here and takes the ordinary way through Relay.
  auto* body = characterUseType == GameType::Quest ? dynamic_cast<QuestCharacterActionView*>(Owner().Get()) : nullptr;
  if (!body || !body->IsSubstance()) return Relay(keyName);
  CurrentScreen::Send<IBattleEventHandler>(
      [&](auto& screen) { screen.OnUnionSpineEventKeyCheck(keyName, body->raidMotionSourceIdList); });
  // Cleared only after sending, so that the next strike reports just the ids gathered since this
  // one.
  body->ClearRaidMotionSourceIdList();
}

void SpineMecanimEvents::Relay(const std::string& keyName) {
  // These modes need no character: "Charge" in Clean reaches the screen with user 0. In the other
  // two, a missing character means that nothing is reported.
  if (characterUseType != GameType::Gvg && characterUseType != GameType::Quest) return Report(keyName, 0);
  if (const auto view = Owner()) {
    StartTask(view->SpineEventKeyCheck(keyName));
    Report(keyName, view->UserId);
  }
}

// The figure's parent is where the hunter will stand.
static Vector3 PlaceOfEnemy(const Component& figure) {
  return figure.GetComponentInParent<EnemyView>()->GetObject().GetTransform().StagePosition();
}

void SpineMecanimEventsInClean::Appear() {
  // A mode of 0 or below appears without the effect.
  if (GetComponent<Common::SpineEnemy>()->ModeType() <= 0) return;
  CurrentScreen::Send<EventHandler::Clean::ICleanPlayEventHandler>(
      [this](auto& screen) { screen.OnEnemyAppearEffect(PlaceOfEnemy(*this)); });
}

void SpineMecanimEventsInRecovery::Appear() {
  if (SpRecoveryController && GetComponent<Common::SpineEnemy>()->Attribute() > 0)
    SpRecoveryController->EnemyAppearEffect(PlaceOfEnemy(*this));
}

}  // namespace Varek::View::Character
