#pragma once
#include "engine/render/Sprite.h"
#include "game/model/clean/CleaningStoryMstModel.h"
#include "game/view/quest_battle/QuestBattleNotices.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Manager::Clean {

// What the character says during a cleaning: each line once, and one at a time.
class CleanTalk : public Component {
 public:
  using Line = Model::Clean::CleaningStoryMstModel;

  std::vector<Line> cleaningStoryMstModelList;
  std::map<std::string, SpritePtr> characterData;  // the speakers' portraits, by PortraitKey

  static std::string PortraitKey(const Line& line) { return line->assetBundleName + line->thumbResourceName; }

  // Perhaps a line for that occasion, so many seconds into the run.
  void Say(Data::Mst::CleaningStoryType type, const Model::Character::CharacterModel& character, float elapsed);
  bool IsComment() const { return isComment; }

 private:
  void Show(const Line& line);

  WIRED_TEMPLATE(View::QuestBattle::QuestConversationView, commentPopup);
  std::vector<int> playedCleaningStoryMstId;
  bool isComment{};
};

}  // namespace Varek::Manager::Clean
