/*
 * Gives the cleaning stage's sources a short way to call a handler of the current screen and to
 * read where an object stands.
 */
#pragma once
#include "game/data/clean/CleanDataManager.h"
#include "game/event_handler/clean/CleanEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/manager/clean/CleanPlayManager.h"
#include "game/manager/clean/CleanSounds.h"

// What the source files of CleanPlayManager share.
namespace Varek::Manager::Clean::Stage {

using Data::Mst::CleaningStoryType;

constexpr int figureOrder = 8, partnerOrder = 7;

// TellScreen(&ICleanUiEventHandler::OnPauseSetting, true);
template <class Handler, class... Parameters>
void TellScreen(void (Handler::*report)(Parameters...), const std::type_identity_t<Parameters>&... values) {
  // The parameter types come from the handler's method alone, so a plain literal converts to them.
  // The values are captured by reference, so Send has to run this before it returns.
  CurrentScreen::Send<Handler>([&](Handler& screen) { (screen.*report)(values...); });
}

inline Vector3 PlaceOf(const Ref<SceneObject>& object) { return object->GetTransform().StagePosition(); }

}  // namespace Varek::Manager::Clean::Stage
