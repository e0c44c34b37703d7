/*
 * Declares the rows for chosen cards and support jobs, with the smaller parts they are made of. A
 * popup treats both kinds alike through SelectedContent: it asks for the id, sets the frame and
 * passes a view number, which each kind reads by its own enum. A tap takes the other way and
 * brings the id to the popup, which holds the selection. Each row needs its Init before these
 * calls.
 */
#pragma once
#include "game/view/card/CardView.h"
#include "game/view/deck/job/SupportJobParts.h"
#include "game/view/job/JobSkillListParts.h"

// The rows of the popups that show what has been ticked in a multiple selection.
namespace Varek::View::Deck {

using EventHandler::Item::IItemPartsClickEventHandler;

// The order counts: the values index the view names, the skills from Quest on match the lines of
// the skill list, and everything from Quest up is a single-skill view.
enum class SelectedCardViewType { Status, SkillList, Quest, Front, Auto, LimitBreak };
// Status is 1 here but 0 for cards, so a view number means nothing without its enum.
enum class SelectedSupportJobViewType { SupportJobAbilityList, Status };

// A tap on it, or on its tile, goes to the popup.
class SelectedContent : public BaseButton<IItemPartsClickEventHandler> {
 public:
  // The id by which the selection knows this content: the data id for a card, the master id for a
  // support job.
  virtual int Id() const = 0;
  virtual void SwitchViewParent(int viewType) = 0;
  // Only draws the frame; whether the content is selected is decided by the popup.
  void UpdateSelectFrame(bool isShown) { Card::ShowPart(selectFrameImage, isShown); }

 private:
  void Execute(IItemPartsClickEventHandler& popup) override { popup.OnClickItem(Id()); }

  WIRED(Image, selectFrameImage);
};

class SelectedStats : public Component {
 public:
  void Show(int attack, int defence, int magicAttack, int magicDefence);

 private:
  WIRED(Text, attackValueText);
  WIRED(Text, defenceValueText);
  WIRED(Text, magicAttackValueText);
  WIRED(Text, magicDefenceValueText);
};

// Defined in the source file, so this header can use it by reference only.
struct CardSkillTexts;

class SelectedSkillLine : public Component {
 public:
  void Show(const CardSkillTexts& skill);

 private:
  WIRED(Image, typeIconImage);
  WIRED(Text, nameText);
  WIRED(Text, levelText);
};

class SelectedSkillList : public Component {
 public:
  // One line for each skill view, in enum order from Quest to LimitBreak.
  WIRED_LIST(SelectedSkillLine, lines, 4);
};

class SelectedSkillDetail : public Component {
 public:
  void Show(const CardSkillTexts& skill);

 private:
  WIRED(SelectedSkillLine, line);
  WIRED(Text, costText);
  WIRED(Text, attackRangeText);
  WIRED(Text, descriptionText);
};

class SelectedCardStatus : public Component {
 public:
  WIRED(Text, cardNameValueText);
  WIRED(Text, cardCostText);
  WIRED(Text, totalValueText);
  WIRED(SelectedStats, stats);
};

class SelectedCardContent : public SelectedContent {
 public:
  // What the player calls a view.
  static std::string NameOfView(SelectedCardViewType type);

  void Init(const Ptr<CardModel>& card, const Ref<SceneObject>& popup);
  int Id() const override { return cardModel->CardDataId(); }
  void SwitchViewParent(int viewType) override;

 private:
  WIRED(CardView, cardView);
  WIRED(SelectedCardStatus, status);
  WIRED(SelectedSkillList, skillList);
  WIRED(SelectedSkillDetail, skillDetail);
  WIRED(Text, cautionText);
  // Kept because the skill texts are read again at each change of view.
  Ptr<CardModel> cardModel;
};

// The support skills of a job, all in sight: the list is as high as they need.
class SupportJobSkillNonScrollListParts : public Component {
 public:
  // May be called again: the rows of the previous job are destroyed first.
  void Init(const CharacterModel& job);

 private:
  WIRED_TEMPLATE(JobShortDetailSkillParts, jobShortDetailSkillPartsTemplate);
  WIRED(Text, noneListVisibleParts);
  std::vector<Ref<JobShortDetailSkillParts>> jobDetailSkillList;
};

class SelectedSupportJobStatus : public Component {
 public:
  WIRED(Text, hpValueText);
  WIRED(SelectedStats, stats);
};

class SelectedSupportJobContent : public SelectedContent {
 public:
  void Init(const Ptr<CharacterModel>& job, int hpBonusByDeckEditSupportJob, const Ref<SceneObject>& popup);
  int Id() const override { return characterMstId; }
  void SwitchViewParent(int viewType) override;

 private:
  WIRED(SupportJobParts, supportJobParts);
  WIRED(Text, supportJobNameValueText);
  WIRED(SelectedSupportJobStatus, status);
  WIRED(SupportJobSkillNonScrollListParts, supportJobPartsList);
  // The height that everything except the skill list takes up; Init adds it to what the list
  // needs.
  AUTHORED(float, heightBesideSkills, 0.0f);
  // The id is enough here, since Init writes all texts and a change of view only shows or hides
  // parts.
  int characterMstId{};
};

}  // namespace Varek::View::Deck
