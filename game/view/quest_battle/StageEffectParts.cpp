/*
 * Loads a stage's background and front effects as prefabs and sends the instances to the current
 * screen. Each InitiateEffect starts a coroutine that picks the prefab, hands it over and then
 * calls back. The background effect can also be one built into the program, while the front effect
 * comes from an asset bundle.
 */
#include "game/view/quest_battle/StageEffectParts.h"

#include "game/asset_bundle/background/BackgroundAssetLoader.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"

namespace Varek::View::Quest {

namespace {

using EventHandler::Battle::IBattleEventHandler;

constexpr const char* builtInName = "0011";
constexpr const char* builtInPath = "QuestBackgroundEffect/quest_background_effect_0011";

// Both an empty name and "0" mean that the stage has no effect.
bool IsNone(const std::string& name) { return name.empty() || name == "0"; }

// The name is taken by value because the coroutine still needs it after the caller has returned.
Routine LoadBackgroundEffect(std::string name, Callback<> callback) {
  Ptr<Prefab> prefab;
  if (name == builtInName) {
    // This one is at hand, so nothing is awaited.
    prefab = Prefab::BuiltIn(builtInPath);
  } else if (!IsNone(name)) {
    prefab = co_await BackgroundAssetLoader::LoadQuestBackgroundEffect(name);
  }
  // On a screen that doesn't take it, it shows without a parent.
  if (const auto effect = prefab ? prefab->Instantiate() : nullptr)
    CurrentScreen::Send<IBattleEventHandler>([&](auto& to) { to.OnSetEffect(effect, 0); });
  if (callback) callback();
}

Routine LoadFrontEffect(std::string name, Callback<> callback) {
  Ptr<Prefab> prefab;
  if (!IsNone(name)) {
    // A name "0003" asks for "quest_front_screen_effect_0003" in the bundle
    // "quest_front_screen_effect_prefab/0003".
    prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(
        FrontScreenEffectParts::EffectAssetBundleNamePrefix + ("/" + name),
        FrontScreenEffectParts::EffectResourceNamePrefix + ("_" + name));
  }
  // The instance is made inside the call, so none is made when no screen takes it.
  if (prefab)
    CurrentScreen::Send<IBattleEventHandler>([&](auto& to) { to.OnSetFrontScreenEffect(prefab->Instantiate()); });
  if (callback) callback();
}

}  // namespace

// A gust of sparks; it comes with the program.
class BuiltInBackgroundEffect : public Component {};
PREFAB(builtInPath, BuiltInBackgroundEffect);

void BackgroundEffectParts::InitiateEffect(const std::string& backgroundEffectResourceName, Callback<> callback) {
  StartTask(LoadBackgroundEffect(backgroundEffectResourceName, std::move(callback)));
}

void FrontScreenEffectParts::InitiateEffect(const Model::QuestOutBattle::QuestStageMstModel& questStageMstModel,
                                            Callback<> callback) {
  StartTask(LoadFrontEffect(questStageMstModel->frontScreenEffectResourceName, std::move(callback)));
}

}  // namespace Varek::View::Quest
