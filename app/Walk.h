#pragma once
#include "app/Options.h"
#include "engine/core/scene/Component.h"

// Plays the steps of the command line in the player's place and takes the pictures. Lives across all scenes.
class Walk : public Engine::Component {
 public:
  // `beforeBattle` sees to it that the guild's battle is on, as soon as a player who is to fight in it has a guild.
  static Engine::Ref<Walk> Start(const Options& options, std::function<void()> beforeBattle);

  // All steps are done and the last screen has its picture.
  bool IsOver() const { return isOver; }
  // How fast time may pass for somebody who looks at the pictures afterwards.
  double Speed() const;
  // A step waited in vain.
  bool HasFailed() const { return hasFailed; }

 private:
  Engine::Routine Go();
  Engine::Routine Do(WalkStep step);
  Engine::Routine Play(Road::Goal goal);
  Engine::Routine WatchScenes();
  void TakePicture(const std::string& name);

  std::vector<WalkStep> steps;
  std::function<void()> beforeBattle;
  std::string folder;
  int pictureCount = 0;
  double lastPictureAt = 0;
  bool isOver = false, hasFailed = false, isOnRoad = false;
  bool isWatching = true;  // a new screen that has no picture yet
};
