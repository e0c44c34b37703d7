#pragma once
#include "game/controller/deck/JobListScreen.h"
#include "game/model/item/ItemModel.h"
#include "game/view/job/JobMergeEffectView.h"

namespace Varek::Controller::Job {

using View::Common::PopupView;

// The base of the screens on which an item makes a job grow. The jobs that can grow now come first, the others are
// grey; a tap asks whether to go on, or explains what is missing. A screen says which items there are for a job, and
// what the server is asked.
class JobGrowthSelection : public Deck::JobListScreen, public ICharacterPartsClickEventHandler {
 public:
  void OnClickCharacter(CharacterModelPtr job) override;
  void OnPressAndroidBackKey() override;

 protected:
  // Of the jobs that the player has.
  virtual CharacterModels Choosable(CharacterModels jobs) const { return jobs; }
  // Whether it is what the job needs for its next step.
  virtual bool IsNextItem(const Data::Mst::ItemMstRecord& item, const CharacterModel& job) const = 0;
  virtual bool ComesFirst(const CharacterModel& job) const { return true; }  // when he has its next item
  virtual bool IsReady(const CharacterModel& job) const { return true; }     // on a tap
  virtual void FinishTile(JobParts& tile, const CharacterModel& job) const {}

  virtual void Ask(const Ptr<CharacterModel>& job, const Ptr<ItemModel>& item) = 0;
  virtual void Explain(const Ptr<CharacterModel>& job, const ItemMstModel& item, int count) = 0;
  virtual std::string NoFurtherStep() const = 0;
  // The job as it has become; none when the server has refused.
  virtual RoutineOf<std::optional<Data::Character::CharacterDataRecord>> Send(int characterMstId,
                                                                              ApiErrors onError) = 0;
  virtual void ShowResult(const Ptr<CharacterModel>& job, int beforeMaxLevel) = 0;
  virtual void OnFailureRead() {}  // the player has been told, and has closed the message

  void Grow(Ref<PopupView> popup, Ref<Animator> animator, Ptr<CharacterModel> job);

  WIRED(Deck::JobScrollView<JobPartsList>, scrollView);
  WIRED(JobGrowthStage, stage);

 private:
  RoutineOf<std::optional<CharacterModels>> LoadJobs() override;
  void ShowTiles(const CharacterModels& shown) override;
  Ptr<ItemModel> NextItemOf(const CharacterModel& job) const;
  Routine GrowOnce(Ref<PopupView> popup, Ref<Animator> animator, Ptr<CharacterModel> job);
  Routine Present(int characterMstId, int beforeMaxLevel, CharacterModels jobs);
  void TellFailure();

  std::vector<Ptr<ItemModel>> heldItems;
  std::string failure;
  TaskHandle growth;
};

}  // namespace Varek::Controller::Job
