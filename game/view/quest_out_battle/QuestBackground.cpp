/*
 * Declares the backdrop components of the quest screens and ties each to its prefab path. One
 * class holds the wired parts, and four empty subclasses inherit them, so the parts are named in
 * one place.
 */
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

// What the quest screens of each arc stand in front of: the same land under another sky.
namespace Varek::View::QuestOutBattle {

class QuestCollapseBackGround : public Component {
  WIRED(Image, skyImage);
  WIRED(Image, sunImage);
  WIRED(SceneObject, land);
  WIRED(Image, veilImage);
  WIRED(Particles, motes);
};
// These add no parts or behaviour. The separate types let PREFAB tie a different path to the same
// set of parts, so a part added to the base reaches all five.
class QuestHatredBackground : public QuestCollapseBackGround {};
class QuestRealBackground : public QuestCollapseBackGround {};
class QuestFusionBackground : public QuestCollapseBackGround {};
class QuestSelectionBackground : public QuestCollapseBackGround {};

PREFAB("Prefab/Varek/QuestOutBattle/QuestCollapseBackGround", QuestCollapseBackGround);
PREFAB("Prefab/Varek/QuestOutBattle/QuestHatredBackground", QuestHatredBackground);
PREFAB("Prefab/Varek/QuestOutBattle/QuestRealBackground", QuestRealBackground);
PREFAB("Prefab/Varek/QuestOutBattle/QuestFusionBackground", QuestFusionBackground);
PREFAB("Prefab/Varek/QuestOutBattle/QuestSelectionBackground", QuestSelectionBackground);

}  // namespace Varek::View::QuestOutBattle
