/*
 * Gathers the includes, the short names and the small helpers with which the stage's sources reach
 * the current screen, the sounds and the guild data. A source takes them in with using namespace
 * Stage. The helpers keep no state: the sound config and the own guild are looked up anew at each
 * call.
 */
#pragma once
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data_asset/GvgBattleResourceData.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/manager/gvg_battle/sp/GvgRecoverySpPlayView.h"
#include "game/manager/gvg_battle/stage/GvgBattlePlayManager.h"
#include "game/manager/gvg_battle/stage/GvgBattleSiegeEnemyManager.h"
#include "game/manager/gvg_battle/stage/GvgStageAvatars.h"
#include "game/manager/gvg_battle/stage/GvgStageCamera.h"
#include "game/manager/quest_battle/stage/StageScenery.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/view/background/BackgroundBase.h"
#include "game/view/common/battle/status/CharacterStatusUiView.h"
#include "game/view/gvg_battle/GvgBattleBackgroundRevivalView.h"

// What the source files of GvgBattlePlayManager share.
namespace Varek::Manager::GvgBattle::Stage {

using Config::Common::ICharacterSoundConfig;
using EventHandler::GvgBattle::IGvgBattlePlayEventHandler;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Model::GvgBattle::GvgBattleGuildModelRepository;
using Model::GvgBattle::GvgBattleModelRepository;
using QuestBattle::StageScenery;
using View::Character::CharacterActionView;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

// TellScreen(&IGvgBattlePlayEventHandler::OnSlideScreen, true);
template <class Handler, class... Parameters>
void TellScreen(void (Handler::*report)(Parameters...), const std::type_identity_t<Parameters>&... values) {
  // type_identity_t keeps the values out of the deduction, so the parameter types come from the
  // handler's method and the values convert to them. They are captured by reference and last only
  // as long as this call.
  CurrentScreen::Send<Handler>([&](Handler& screen) { (screen.*report)(values...); });
}

inline void PlaySe(SoundPlayData (ICharacterSoundConfig::*sound)() const) {
  // The star in front binds tighter than the member access, so the config is dereferenced first
  // and the chosen method called on it.
  SoundManager::Instance()->Play((*DefaultContainer::Resolve<ICharacterSoundConfig>().*sound)());
}

inline Vector3 PlaceOf(const Ref<SceneObject>& object) { return object->GetTransform().StagePosition(); }

// Without the guild it is in the field.
inline GvgBattleSiegeMode OwnMode() {
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  return guild ? guild.SiegeMode() : GvgBattleSiegeMode::Field;
}

}  // namespace Varek::Manager::GvgBattle::Stage
