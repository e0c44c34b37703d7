#pragma once
#include <optional>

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
  void FadeIn(double delay = 0);  // the common background, out of the dark

  BackType GetBackType() const { return backType; }
  // None while only the common background shows.
  Ref<SceneObject> BackGroundObj() const { return backGroundObj; }

 private:
  void OnLateUpdate() override;
  bool IsComing() const;
  bool IsDark() const;
  void LetGo();
  void Load(const char* path);
  void ShowCover(const Color* color);

  WIRED(SceneObject, commonBackgroundParts);
  WIRED(Image, blackBackgroundImage);

  BackType backType = BackType::Default;
  Ref<SceneObject> backGroundObj, former;
  const Color* coverToCome = nullptr;  // behind the background, once that hides what is there now
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::BackCanvas;
}
