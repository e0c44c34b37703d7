#pragma once
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/model/mst/LenientMstModel.h"

namespace Varek::Model::QuestBattle {

// How a line of a boss's talk is shown. The last two take its text for the name of an animation.
enum class ConversationThumb {
  Thumb_Left = 1,
  Thumb_Right,
  ImageTelop,
  SengokuTelop,
  MetaverseHalloweenTelop,
  PlayAnimationEffect,
  WaitAnimationEffectEnd
};

// One line of a boss's talk; storyViewTime is in milliseconds.
class QuestBossStoryMstModel : public Mst::LenientMstModel<Data::Mst::QuestBossStoryMstRecord> {
 public:
  using LenientMstModel::LenientMstModel;
  ConversationThumb ThumbPosition() const { return static_cast<ConversationThumb>((*this)->thumbPosition); }
};

// The lines come in the order of the table, not of their storyNo.
struct QuestBossStoryMstModelRepository : Mst::MstRepository<QuestBossStoryMstModel> {
  static std::vector<QuestBossStoryMstModel> GetByQuestStageMstId(int questStageMstId) {
    return GetListBy(&Record::questStageMstId, questStageMstId);
  }

  // These also load the sheets with the voices of their lines.
  static std::vector<QuestBossStoryMstModel> GetAll();
  static std::vector<QuestBossStoryMstModel> GetByQuestBossWaveMstId(int questWaveMstId);
  static std::vector<QuestBossStoryMstModel> GetByQuestBossWaveMstId(int questWaveMstId, int questStageMstId);
  static QuestBossStoryMstModel GetByQuestBossStoryMstId(int questBossStoryMstId);
};

}  // namespace Varek::Model::QuestBattle
