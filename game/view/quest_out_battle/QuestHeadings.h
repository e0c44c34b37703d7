#pragma once
#include "engine/ui/Image.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/quest_out_battle/QuestEventLevel.h"
#include "game/view/quest_out_battle/QuestSelectButtons.h"

namespace Varek::Model::QuestOutBattle {
struct QuestAreaMenuModel;
}

namespace Varek::View::QuestOutBattle {

class QuestMapNameValue : public Component {
 public:
  void SetQuestMapNameValueView(const std::string& mapName) { questMapNameValueText->SetText(mapName); }

 private:
  WIRED_SELF(Text, questMapNameValueText);
};

// The level of a story's map. Until it is told, that is the normal one, and the hard one is out of reach.
class QuestMapLevel : public QuestLevelSwitch {
 public:
  void Initialize(const QuestAreaMenuModel& map) { SetQuestMapLevelView(map); }
  void SetQuestMapLevelView(const QuestAreaMenuModel& map);
};

// Above the area map: its name, its level and its movies.
class QuestMapMenuHeading : public Component {
 public:
  void SetQuestMapTitleView(const QuestAreaMenuModel& map);
  void SetNoticeMovieButton(const QuestAreaMenuModel& map);
  void SetIntroductionMovieButton(const QuestAreaMenuModel& map);

 private:
  void OnCreate() override;

  WIRED(QuestMapNameValue, questMapNameValue);
  WIRED(QuestMapLevel, questMapLevel);
  WIRED(QuestNoticeMovieButton, questNoticeMovieButton);
  WIRED(QuestIntroductionMovieButton, questIntroductionMovieButton);
};

// Above the stage list: the area's picture and name, an event's level, and who is boosted there.
class QuestStageMenuHeading : public Component {
 public:
  void SetData(const QuestStageMenuModel& menu);

 private:
  void OnCreate() override;

  WIRED(Image, titleImage);
  WIRED(Image, titleFrameImage);
  WIRED(Text, unitQuesttStageMenuNameText);
  WIRED(Text, unitQuesttStageMenuTypeNameText);  // leaves room for the level
  WIRED(QuestEventLevel, questMapLevel);
  WIRED(Text, questSectionValueText);

  PictureLoad titleLoad;
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestMapMenuHeading;
using View::QuestOutBattle::QuestStageMenuHeading;
}  // namespace Varek
