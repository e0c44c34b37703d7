// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgSpecialEventBackground.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Background::GvgSpecialEvent {

// Tints one background picture by how far the event has come and switches the matching particles,
// with both chosen anew at each call.
PREFAB("Prefab/Varek/GvgSpecialEvent/GvgSpecialEventBackground001", GvgSpecialEventBackground);

static Color TintOf(BackgroundType type) {
  switch (type) {
    case BackgroundType::Type1: return Color::White();
    case BackgroundType::Type2: return Color::FromBytes(186, 185, 177);
    case BackgroundType::Type3: return Color::FromBytes(112, 108, 100);
  }
  // Needed for a value outside the three, which an enum can still hold.
  return Color::White();
}

void GvgSpecialEventBackground::SetBackground(BackgroundType type) {
  backgroundImage->SetColor(TintOf(type));
  // The numbers are one apart: particleType1 belongs to Type2 and particleType2 to Type3. Type1
  // has no particles.
  particleType1->GetObject().SetActive(type == BackgroundType::Type2);
  particleType2->GetObject().SetActive(type == BackgroundType::Type3);
}

}  // namespace Varek::View::Background::GvgSpecialEvent
