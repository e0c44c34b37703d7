/*
 * Decides whether an object may be seen in the present mode of the battle, and applies this to an
 * existing object or before copying a new one. The answer comes from the shared isSpMode and the
 * own guild's siege mode at the moment of the call, so after a change of mode the callers have to
 * ask again.
 */
#include "game/manager/gvg_battle/ui/GvgBattleModeCheck.h"

#include "game/model/gvg_battle/GvgBattleModel.h"

namespace Varek::Manager::GvgBattle {

bool GvgBattleModeCheck::MayShow(bool hideSpMode, bool hideSiegeModeForce, bool isOtherTerm) {
  if (hideSpMode && isSpMode) return false;
  if (!hideSiegeModeForce) return isOtherTerm;
  const auto guild = Model::GvgBattle::GvgBattleGuildModelRepository::FindOwn();
  // Without an own guild the object stays hidden, as the field can't be confirmed.
  return isOtherTerm && guild && guild.SiegeMode() == GvgBattleSiegeMode::Field;
}

void GvgBattleModeCheck::Activate(SceneObject& object, bool enable, bool hideSpMode, bool hideSiegeModeForce,
                                  bool isOtherTerm) {
  object.SetActive(enable && MayShow(hideSpMode, hideSiegeModeForce, isOtherTerm));
}

Ref<SceneObject> GvgBattleModeCheck::Instantiate(const SceneObject& original, SceneObject& parent, const Place& place,
                                                 bool hideSpMode, bool hideSiegeModeForce, bool isOtherTerm) {
  if (!MayShow(hideSpMode, hideSiegeModeForce, isOtherTerm)) return nullptr;
  const auto copy = SceneObject::Instantiate(original, &parent);
  Transform& transform = copy->GetTransform();
  transform.SetLocalStagePosition(place.localPosition);
  transform.SetScale({place.localScale, place.localScale});
  transform.SetMirrored(place.isMirrored);
  return copy;
}

}  // namespace Varek::Manager::GvgBattle
