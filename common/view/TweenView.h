#pragma once
#include <map>

#include "common/LuskoCommon.h"
#include "engine/core/scene/Wired.h"
#include "engine/data/Json.h"
#include "engine/motion/Tween.h"

namespace LuskoCommon {

template <class T>
struct TweenRange {
  T from{}, to{};
};

// One entry of a TweenView: what changes on its object, for how long, and what follows.
struct TweenItem {
  std::string name;
  double duration = 1;
  Ease ease = Ease::Linear;
  int loopCount = 1;  // Tween::Endless for ever
  LoopType loopType = LoopType::Restart;
  std::optional<TweenRange<Vector2>> position, anchoredPosition, scale;
  std::optional<TweenRange<float>> rotation, alpha;  // the ease is not the alpha's
  bool playOnStart = false;
  bool applyFromValueOnAwake = false;
  std::string nextTween;
  Event<> onComplete;
};
// In scene data a range is a pair, a vector is one too: {"name": "drop", "duration": 0.5, "ease": "OutBounce",
// "position": [[0, 200], [0, 0]], "alpha": [0, 1], "playOnStart": true, "nextTween": "glow"}.
bool ReadAuthored(const Json& data, TweenItem& item);

// Plays authored tweens on its object by their names.
class TweenView : public Component {
 public:
  AUTHORED(std::vector<TweenItem>, list);

  void Play(std::string_view name);  // the first of that name
  void Stop(std::string_view name);  // the same one; without a name all of them
  void StopAll();

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  struct Running {
    std::vector<Tween> tweens;
    TaskHandle delay;  // of an item that changes nothing
  };
  void ApplyFromValue(const TweenItem& item);
  void PlayItem(size_t index);
  void StopItem(size_t index);
  void Complete(size_t index);
  std::vector<Tween> StartTweens(const TweenItem& item);
  size_t IndexOf(std::string_view name) const;  // the number of items when there is none

  std::map<size_t, Running> running;
};

}  // namespace LuskoCommon
