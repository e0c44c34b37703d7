#pragma once
#include <map>
#include <optional>

#include "engine/render/Texture.h"
#include "engine/ui/Image.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/view/common_canvas/BaseCanvas.h"

namespace Varek::View::CommonCanvas {

// Backgrounds that are maps implement this: they draw the area of the quests that the player looks at.
class IMapBackground {
 public:
  // The callback runs when the map is drawn. Without a position it stands where it opens.
  virtual void ShowArea(int questAreaMstId, Callback<> callback, std::optional<float> anchoredPosition) = 0;
};

// What all screens stand in front of. Screens in a row that want the same background share it.
class BackCanvas : public BaseCanvas<BackCanvas> {
 public:
  // For screens. The callback runs once the background stands, but only for NoChange, the maps, the league's events,
  // and those of solo events and the championship's qualifier and bets when they weren't there yet.
  void Init(BackType backType, Callback<> finishCallback = {});
  // The same without taking away what was there; the last two are for maps.
  void SetBackground(BackType backType, Callback<> callback = {}, int questAreaMstId = 0,
                     std::optional<float> anchoredPosition = {});
  void CleanBackground(BackType backType);
  void HideLastSceneRemainingBackground();
  // For a background that will probably be set soon: its pictures are decoded and sent to the device, so that it shows
  // whole in its first frame. They are kept until another is expected.
  Routine Expect(BackType backType);
  Routine ExpectThatOf(const std::string& sceneName) { return Expect(typesOfScreens[sceneName]); }
  void RememberThatOf(const std::string& sceneName, BackType type) { typesOfScreens[sceneName] = type; }

  BackType GetBackType() const { return backType; }
  // None while only the common background shows.
  Ref<SceneObject> BackGroundObj() const { return backGroundObj; }

 private:
  void ShowCover(const Color* color);

  WIRED(SceneObject, commonBackgroundParts);
  WIRED(Image, blackBackgroundImage);

  BackType backType = BackType::Default;
  Ref<SceneObject> backGroundObj;
  std::vector<TexturePtr> expected;
  // When each was last open; before that a guess, for where home leads most often.
  std::map<std::string, BackType> typesOfScreens{
      {"QuestMenu", BackType::QuestCollapse}, {"GuildTop", BackType::Guild}, {"NotAffiliationGuild", BackType::Guild}};
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::BackCanvas;
}
