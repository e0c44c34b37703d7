#pragma once
#include "common/manager/sound/SoundManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/clean/ICleanSoundConfig.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/event_handler/clean/CleanEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/clean/CleanPlayManager.h"

// What the source files of CleanPlayManager share.
namespace Varek::Manager::Clean::Stage {

using Config::Clean::ICleanSoundConfig;
using Data::Mst::CleaningStoryType;

constexpr int figureOrder = 8, partnerOrder = 7, effectOrder = 9;

// TellScreen(&ICleanUiEventHandler::OnPauseSetting, true);
template <class Handler, class... Parameters>
void TellScreen(void (Handler::*report)(Parameters...), const std::type_identity_t<Parameters>&... values) {
  CurrentScreen::Send<Handler>([&](Handler& screen) { (screen.*report)(values...); });
}

inline void PlaySe(SoundPlayData (ICleanSoundConfig::*sound)() const) {
  SoundManager::Instance()->Play((*DefaultContainer::Resolve<ICleanSoundConfig>().*sound)());
}

inline Vector3 PlaceOf(const Ref<SceneObject>& object) { return object->GetTransform().StagePosition(); }

}  // namespace Varek::Manager::Clean::Stage
