#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/model/quest_out_battle/QuestStoryMstModels.h"

namespace Varek::Model::QuestOutBattle {

// Which story a stage tells at one moment, to the character whom the player has chosen.
//
//   const auto story = QuestScenarioModelFactory::Create(QuestViewType::Pre, stageId, job);
//   if (story->QuestStoryType() == QuestStoryType::Poem) ShowPoem(story->PoemStoryIndex());
class QuestScenarioModel {
 public:
  using Entry = VarekQuestScenarioMstModel;
  using Jobs = std::vector<Ptr<CharacterModel>>;

  static constexpr int forceStoryCharacterUniqueId = 0;  // such an entry is for everybody

  QuestScenarioModel(std::vector<Entry> entries, int characterUniqueId, Jobs jobs = {})
      : entries(std::move(entries)), jobs(std::move(jobs)), selectedCharacterUniqueId(characterUniqueId) {}

  // To one of the jobs that the model was made with; any other id changes nothing.
  void ChangeCharacter(int characterDataId);
  int SelectedCharacterUniqueId() const { return selectedCharacterUniqueId; }

  QuestOutBattle::QuestStoryType QuestStoryType() const;
  // Each is 0 unless the story is of its kind.
  int ScenarioStoryIndex() const;
  int PoemStoryIndex() const;

  bool ExistScenario() const { return !entries.empty(); }
  int GetStageMstId() const { return entries.empty() ? 0 : entries.front()->questStageMstId; }
  bool IsForceScenario() const { return IsMatchCharacterForSpecialEffect(forceStoryCharacterUniqueId); }
  bool IsMatchCharacter() const { return IsMatchCharacterForSpecialEffect(selectedCharacterUniqueId); }
  bool IsMatchCharacterForSpecialEffect(int characterUniqueId) const {
    return static_cast<bool>(GetQuestScenarioMstModelAsMatchCharacterUniqueId(characterUniqueId));
  }
  QuestScenarioType GetQuestScenarioTypeWhenNotMatchCharacter() const;

  // The first that fits, or none.
  Entry GetForceScenarioMstModel() const {
    return GetQuestScenarioMstModelAsMatchCharacterUniqueId(forceStoryCharacterUniqueId);
  }
  Entry GetQuestScenarioMstModelAsMatchCharacterUniqueId(int characterUniqueId) const;
  Entry GetQuestScenarioMstModelAsNotMatchCharacterUniqueId(int characterUniqueId) const;

  // A job of each character whom the story is about, and their names: "Maren / Tibb".
  std::vector<CharacterMstModel> MatchCharacterMstModelList() const;
  std::string MatchCharacterText() const;

  static QuestOutBattle::QuestStoryType GetQuestStoryTypeWhenMatchCharacter(QuestScenarioType type);
  static QuestOutBattle::QuestStoryType GetQuestStoryTypeWhenNotMatchCharacter(QuestScenarioType type);

 private:
  int StoryIndex(int Data::Mst::VarekQuestScenarioMstRecord::* forOthers) const;

  std::vector<Entry> entries;
  Jobs jobs;
  int selectedCharacterUniqueId;
};

struct QuestScenarioModelFactory {
  static Ptr<QuestScenarioModel> Create(QuestViewType viewType, int questStageMstId, int characterUniqueId);
  static Ptr<QuestScenarioModel> Create(QuestViewType viewType, int questStageMstId, const Ptr<CharacterModel>& job);
  // Nobody is chosen until ChangeCharacter.
  static Ptr<QuestScenarioModel> Create(QuestViewType viewType, int questStageMstId, QuestScenarioModel::Jobs jobs);
};

}  // namespace Varek::Model::QuestOutBattle
