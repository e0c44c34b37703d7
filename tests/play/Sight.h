#pragma once
#include <optional>

#include "engine/core/scene/SceneObject.h"

// What the player sees and can touch at this moment. PlayFixture.h explains the paths.
namespace Play::Sight {

using Engine::Ref;
using Engine::SceneObject;
using Engine::Vector2;

std::string CurrentScreen();
std::string CurrentPopup();
bool IsMasked();  // or the buttons are switched off

// Everything that is active and not faded out, in the order of the scenes.
std::vector<SceneObject*> Shown();
// Of several with that path the one on the top popup, or else the last one.
Ref<SceneObject> Find(const std::string& path);
// Where a finger reaches it, in pixels from the lower left corner; or none, with the reason.
std::optional<Vector2> Reach(const std::string& path, std::string& obstacle);
Vector2 MiddleOf(const SceneObject& object);
int CountRows(SceneObject& list);

std::string WordsOn(SceneObject& object);
std::string AllWords();
std::string PathOf(const SceneObject& object);  // with the nearest parents
std::vector<SceneObject*> Reacting();
bool CanSwipe();  // something waits for a swipe, which no tap replaces
// to a finger on its middle
std::vector<std::string> Touchable();  // the paths of those
// For a step that has failed.
std::string Describe();

}  // namespace Play::Sight
