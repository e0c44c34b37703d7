/*
 * Looks up the current stage, plays sound cues and reads positions for the manager's methods. The
 * helpers keep no state: each call reads the data manager, the configuration or the object afresh.
 */
#pragma once
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/quest_battle/IQuestBattleSoundConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/quest_battle/stage/QuestBattlePlayManager.h"
#include "game/manager/quest_battle/stage/StageAvatars.h"
#include "game/manager/quest_battle/stage/StageCamera.h"
#include "game/manager/quest_battle/stage/StageRaid.h"

// What the source files of QuestBattlePlayManager share.
namespace Varek::Manager::QuestBattle::Stage {

using Config::QuestBattle::IQuestBattleSoundConfig;
using Data::QuestBattle::QuestBattleWaveGimmickType;
using Data::QuestBattle::QuestBattleWaveType;
using EventHandler::QuestBattle::IQuestBattlePlayEventHandler;
using EventHandler::QuestBattle::IQuestBattleUiEventHandler;
using Members = Model::QuestBattle::QuestBattleMemberModelRepository;

// QuestBattle must be set in the data manager by now, as it is dereferenced unchecked.
inline int StageMstId() { return QuestBattleDataManager::Instance().QuestBattle->questStageMstId; }
inline StageScenery::Stage StageMst() {
  return Model::QuestOutBattle::QuestStageMstModelRepository::GetByQuestStageMstId(StageMstId());
}

// Takes a pointer to the config's getter, so the cue is read at the moment of playing. A cue that
// NeedCue turns down is skipped silently.
inline void PlaySe(SoundPlayData (IQuestBattleSoundConfig::*sound)() const) {
  const SoundPlayData cue = (*DefaultContainer::Resolve<IQuestBattleSoundConfig>().*sound)();
  if (SoundManager::Instance()->NeedCue(cue)) SoundManager::Instance()->Play(cue);
}

inline Vector3 PlaceOf(const Ref<SceneObject>& object) { return object->GetTransform().StagePosition(); }
// Where a close-up of a figure looks.
inline Vector2 MiddleOf(const StageAvatars::Avatar& avatar) {
  // Takes x from the figure itself but the height from its centerPos. Neither the avatar nor that
  // marker may be null.
  return {avatar->Position().x, PlaceOf(avatar->centerPos).y};
}

}  // namespace Varek::Manager::QuestBattle::Stage
