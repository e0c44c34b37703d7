#pragma once
#include <string>

#include "engine/core/Ptr.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Model::QuestOutBattle {

// What a view needs to show one reward large. It begins to load the picture when it is made.
//
//   co_await Until([&] { return reward->IsReadySprite(); });
//   if (reward->Sprite()) rewardImage->SetSprite(reward->Sprite());
class QuestBaseRewardModel {
 public:
  QuestBaseRewardModel(int objectType, int objectId);

  SpritePtr Sprite() const { return picture->sprite; }
  // There is nothing more to wait for: also when the picture could not be had.
  bool IsReadySprite() const { return !picture->isLoading; }
  const std::string& Name() const { return name; }

 private:
  // Shared with the load, which may outlive the model.
  struct Picture {
    SpritePtr sprite;
    bool isLoading = true;
  };
  Ptr<Picture> picture = MakePtr<Picture>();
  std::string name;
};

}  // namespace Varek::Model::QuestOutBattle
