#pragma once
#include <span>

#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/config/ObjectType.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::QuestOutBattle {

// What a view needs to show one reward. Those of cards and items begin to load their picture when they are made.
//
//   co_await Until([&] { return reward->IsReadySprite(); });
//   if (reward->Sprite()) rewardImage->SetSprite(reward->Sprite());
class QuestBaseRewardModel {
 public:
  virtual ~QuestBaseRewardModel() = default;

  // The reward of that type and id. Only the listed types count, when any are; all others are no reward.
  static Ptr<QuestBaseRewardModel> Create(int objectType, int objectId, std::span<const ObjectType> only = {});

  SpritePtr Sprite() const { return picture->sprite; }
  // There is nothing more to wait for: also when the picture could not be had.
  bool IsReadySprite() const { return !picture->isLoading; }
  const std::string& Name() const { return name; }
  const std::string& AssetBundleName() const { return assetBundleName; }
  const std::string& ResourceName() const { return resourceName; }

 protected:
  QuestBaseRewardModel() = default;
  QuestBaseRewardModel(std::string name, SpritePtr sprite);
  template <class Row>
  explicit QuestBaseRewardModel(const Mst::MstModel<Row>& master)
      : name(master.OrBlank().name),
        assetBundleName(master.OrBlank().assetBundleName),
        resourceName(master.OrBlank().resourceName) {}

  void Load(RoutineOf<SpritePtr> load);

 private:
  // Shared with the load, which may outlive the model.
  struct Picture {
    SpritePtr sprite;
    bool isLoading{};
  };
  Ptr<Picture> picture = MakePtr<Picture>();
  std::string name, assetBundleName, resourceName;
};

struct QuestRewardAsCardModel : QuestBaseRewardModel {
  explicit QuestRewardAsCardModel(CardMstModel master);
  CardMstModel cardMstModel;
};

struct QuestRewardAsItemModel : QuestBaseRewardModel {
  explicit QuestRewardAsItemModel(ItemMstModel master);
  ItemMstModel itemMstModel;
};

// A job has no picture here: it is shown as a figure.
struct QuestRewardAsCharacterModel : QuestBaseRewardModel {
  explicit QuestRewardAsCharacterModel(const CharacterMstModel& master)
      : QuestBaseRewardModel(master), characterMstModel(master) {}
  CharacterMstModel characterMstModel;
};

struct QuestRewardAsCoinModel : QuestBaseRewardModel {
  QuestRewardAsCoinModel();
};

struct QuestRewardAsGoldModel : QuestBaseRewardModel {
  QuestRewardAsGoldModel();
};

struct QuestRewardAsNonRewardModel : QuestBaseRewardModel {};

}  // namespace Varek::Model::QuestOutBattle
