/*
 * Plays the sound that a getter of the clean sound config returns, resolving the config from the
 * container on every call.
 */
#pragma once
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/clean/ICleanSoundConfig.h"

namespace Varek::Manager::Clean {

using Config::Clean::ICleanSoundConfig;

inline void PlaySe(SoundPlayData (ICleanSoundConfig::*sound)() const) {
  SoundManager::Instance()->Play((*DefaultContainer::Resolve<ICleanSoundConfig>().*sound)());
}

}  // namespace Varek::Manager::Clean
