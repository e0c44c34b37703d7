/*
 * Declares the job tile, the grid made of such tiles and a button that opens a job's details.
 * JobTile holds the picture, level label, limit-break icon and pending icon load that job and
 * support job tiles share, and JobParts adds the badges and the ways to fill a tile. Clicks and
 * presses pass the stored job to a handler interface, so a tile has to be filled before its events
 * carry a job.
 */
#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/view/common/object/ObjectPartView.h"

namespace Varek::Model::QuestOutBattle {
struct QuestFriendModel;
}

namespace Varek::EventHandler::Deck {

class IDeckDetailCharacterPressHandler {
 public:
  // Receives the two values that JobDetailButton was last initialized with.
  virtual void OnPressDeckDetailCharacter(Ptr<CharacterModel> characterModel, int multipleCharacterMstId) = 0;
};

}  // namespace Varek::EventHandler::Deck

namespace Varek::View::Deck {

using EventHandler::Character::ICharacterPartsPressEventHandler;
using EventHandler::Deck::IDeckDetailCharacterPressHandler;

// The kind of weapon that a job has a special effect with.
class JobSpecialEffectView : public Component {
 public:
  void SetUI(int cardType);

 private:
  WIRED(Image, jobSpecialEffectImage);
};

// Halves the three color channels and keeps alpha at 1, so a disabled tile is darker but not
// see-through.
inline Color JobTint(bool isEnable) { return isEnable ? Color{1, 1, 1, 1} : Color{0.5f, 0.5f, 0.5f, 1}; }

// What the tiles of jobs and of support jobs have in common.
template <class ClickHandler, class PressHandler>
class JobTile : public BaseButton<ClickHandler, PressHandler> {
 public:
  void SetEnableColor() { SetColor(true); }
  void SetDisableColor() { SetColor(false); }
  void SetColor(bool isEnable) { jobImage->SetColor(JobTint(isEnable)); }

 protected:
  // A null icon changes nothing. As the loading methods of JobParts hide the picture first, a
  // failed load leaves it hidden instead of showing the former job.
  void ShowIcon(const SpritePtr& icon) {
    if (!icon) return;
    jobImage->SetSprite(icon);
    Card::ShowPart(jobImage, true);
  }
  // The text is set even for 0, when the icon is hidden, so no old count remains in it.
  void ShowLimitBreaks(int count) {
    Card::ShowPart(limitBreakIconImage, count > 0);
    limitBreakIconImage->valueText->SetText(std::to_string(count));
  }

  WIRED(Image, jobImage);
  WIRED(Image, jobLevelTextBackgroundImage);
  WIRED(Text, jobLevelValueText);
  WIRED(Card::CardTileLabel, limitBreakIconImage);
  // Null for an empty tile, so readers have to check it, as CharacterMstId does.
  Ptr<CharacterModel> characterModel;
  // One load for each tile, so that a tile given another job can stop the load of the one before.
  PictureLoad iconLoad;
};

// The tile of a job, 126 square, for every list and deck.
//
//   jobParts->Initialize(deck->CharacterModel(), true);
class JobParts : public JobTile<ICharacterPartsClickEventHandler, ICharacterPartsPressEventHandler> {
 public:
  using Job = Ptr<CharacterModel>;
  using AreaJobs = std::vector<Model::QuestOutBattle::QuestAreaCharacterMstModel>;
  // Without a list the mark of guild battles stays as it is.
  using SpecialEffects = std::optional<ObjectPartView::SpecialEffects>;

  // In days, counted from the time the job was created.
  static constexpr double NewIconDay = 3;

  static std::string LevelLabel(const std::string& level);  // "JLv.12"

  // The area mark needs a questAreaMstId other than 0. With the defaults a tile shows no area
  // effect, keeps its guild battle mark and hides level zero.
  void Initialize(Job job, bool showLevel, int questAreaMstId = 0, const AreaJobs& areaJobs = {},
                  const SpecialEffects& effects = {}, bool isLvZeroVisible = false);
  // For another player's job.
  void Initialize(Job job, int level, int maxLevel, const SpecialEffects& effects);
  void InitializeForGridLayout(Job job, const SpecialEffects& effects, bool isLvZeroVisible);
  void InitializeForList(Job job, bool showLevel);
  void InitializeForCollectionDisable();
  void SetGuildMasterView();
  void SetQuestJoinView(const Model::QuestOutBattle::QuestFriendModel& member);

  // Gives 0 for an empty tile, which the searches in areas, effects and grids compare with like
  // any other id.
  int CharacterMstId() const { return characterModel ? characterModel->CharacterMstId() : 0; }
  void SetImage(const Job& job);
  void SetJobLevelValueNumText(int level, int maxLevel);
  void SetNewIcon(bool isNew) { Card::ShowPart(newIconImage, isNew); }
  void SetJobAwakened(bool isJobAwakened) { Card::ShowPart(jobAwakenedIconImage, isJobAwakened); }
  // Can only switch the mark on. In a grid it goes away when Initialize replaces the tiles.
  void SetCancelSelection() { Card::ShowPart(cancelSelectionParts, true); }

 protected:
  void ExecuteClick(ICharacterPartsClickEventHandler& controller) override {
    // The job is passed on as it is, so a click on an empty tile hands null to the controller.
    controller.OnClickCharacter(characterModel);
  }
  void ExecutePress(ICharacterPartsPressEventHandler& controller) override {
    controller.OnPressCharacter(characterModel);
  }

 private:
  void SetLevelStyle(bool hasBackground, bool hasListLabel);
  bool HasAreaEffect(int questAreaMstId, const AreaJobs& areaJobs) const;
  void SetGvgSpecialEffect(const SpecialEffects& effects);

  WIRED(Image, emptyIconImage);
  WIRED(Text, jobLevelValueTextForList);
  WIRED(Image, jobSpecialFrameImage);
  WIRED(JobSpecialEffectView, jobSpecialEffectView);
  WIRED(Image, gvgSpecialEffectImage);
  WIRED(Image, jobAwakenedIconImage);
  WIRED(Image, newIconImage);
  WIRED(Card::CardTileLabel, cancelSelectionParts);
  // Kept from the last Initialize that takes it. The form for another player's job does not set
  // it, so an earlier value still applies there.
  bool isLvZeroVisible{};
};

// A grid with a tile for each job.
class JobPartsList : public Component {
 public:
  void Initialize(const CharacterModels& jobs, const JobParts::SpecialEffects& effects, bool isLvZeroVisible);
  void SetCancelSelectionParts(int characterMstId);
  // The tiles in this list are destroyed by the next Initialize, so callers should fetch them
  // again afterwards.
  const std::vector<Ref<JobParts>>& Tiles() const { return jobPartsList; }

 private:
  WIRED_TEMPLATE(JobParts, jobPartsTemplate);
  std::vector<Ref<JobParts>> jobPartsList;
};

class JobDetailButton : public BaseButton<IDeckDetailCharacterPressHandler> {
 public:
  // The second value is stored unchecked and goes out with the job on a press. Before the first
  // call a press would send null and 0.
  void Initialize(Ptr<CharacterModel> job, int appearsAs) {
    characterModel = std::move(job);
    multipleCharacterMstId = appearsAs;
  }

 private:
  void Execute(IDeckDetailCharacterPressHandler& controller) override {
    controller.OnPressDeckDetailCharacter(characterModel, multipleCharacterMstId);
  }

  Ptr<CharacterModel> characterModel;
  int multipleCharacterMstId{};
};

}  // namespace Varek::View::Deck

namespace Varek {
using EventHandler::Deck::IDeckDetailCharacterPressHandler;
using View::Deck::JobDetailButton;
using View::Deck::JobParts;
using View::Deck::JobPartsList;
}  // namespace Varek
