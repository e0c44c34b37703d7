/*
 * Puts together the quest menu: picture entries, a raid entry and a campaign line. The picture
 * entries inherit their click handling from QuestSelectMenuButton, while the raid entry is a plain
 * component that switches between two buttons. QuestMenuView passes data on to the event, unit and
 * raid entries and drives the animators of the two entries that can be locked.
 */
#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/view/my_page/MyPageEntries.h"
#include "game/view/quest_out_battle/QuestSelectButtons.h"
#include "game/view/tutorial/QuestEventButtonStateMachine.h"

namespace Varek::View::QuestOutBattle {

// A large entry of the quest menu: a picture with a title and a line below it.
class QuestMenuEntry : public QuestSelectMenuButton {
  WIRED(Image, pictureImage);
  WIRED(Image, frameImage);
  WIRED(Text, titleText);
  WIRED(Text, noteText);
};

// One that a new player finds locked. Its animator knows the flags "isClosed", "isOpen" (it is seen to open) and
// "isOpened".
class QuestMenuLockedEntry : public QuestMenuEntry {
 public:
  // Has to be public, since QuestMenuView sets the flags directly.
  WIRED_SELF(Animator, animator);

 private:
  WIRED(Image, closedImage);
  WIRED(Image, lockImage);
};

class QuestMenuEventButton : public QuestMenuLockedEntry {
 public:
  void SetQuestMenuEventButtonView(bool isGuerrilla) {
    eventQuestButtonBackgroundOnImage->GetObject().SetActive(isGuerrilla);
  }

 private:
  // A Text in spite of its name; the code here just switches its object on and off.
  WIRED(Text, eventQuestButtonBackgroundOnImage);
  WIRED_SELF(QuestEventButtonStateMachine, stateMachine);
};

class QuestMenuUnitSetButton : public QuestMenuLockedEntry {
 public:
  void SetQuestMenuUnitSetButtonView(bool isUnitSet) { questBatchImage->GetObject().SetActive(isUnitSet); }

 private:
  WIRED(Image, questBatchImage);
};

class QuestMenuRaidEventButton : public Component {
 public:
  void SetQuestMenuRaidEventButtonView(int gveStatus);

  WIRED(Button, raidButtonClose);

 private:
  // Takes the place of raidButtonClose when the status is 3.
  WIRED(MyPage::GoToGveTopButton, raidButtonOpen);
};

class QuestMenuView : public Component {
 public:
  void SetQuestMenuView(const QuestAttentionDataRecord& attention);
  void SetQuestCampaignView(const std::string& text);
  // SetQuestMenuView leaves the raid entry alone, so the caller has to bring the raid status here
  // as well.
  void SetQuestMenuRaidEventButtonView(int gveStatus) {
    questMenuRaidEventButton->SetQuestMenuRaidEventButtonView(gveStatus);
  }
  // Sets "isOpen", for an entry that is seen to open now. SetQuestMenuView sets "isOpened" instead
  // when the entry can simply be entered.
  void ExecuteQuestEventButtonOpenAnimation() { questMenuEventButton->animator->SetBool("isOpen", true); }
  void ExecuteQuestEventButtonCloseAnimation() { questMenuEventButton->animator->SetBool("isClosed", true); }
  void ExecuteQuestUnitButtonOpenAnimation() { questMenuUnitSetButton->animator->SetBool("isOpen", true); }
  void ExecuteQuestUnitButtonCloseAnimation() { questMenuUnitSetButton->animator->SetBool("isClosed", true); }

  WIRED(QuestMenuEntry, storyQuestButton);
  WIRED(QuestMenuRaidEventButton, questMenuRaidEventButton);

 private:
  WIRED(QuestMenuEventButton, questMenuEventButton);
  WIRED(QuestMenuUnitSetButton, questMenuUnitSetButton);
  WIRED(QuestSelectMenuButton, unitSettingButton);
  WIRED(QuestSelectMenuButton, libraryButton);
  WIRED(Image, questCampaignTextBackground);
  WIRED(Text, questCampaignText);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestMenuView;
}  // namespace Varek
