#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/mst/CharacterAbilityMstModel.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::View::Job {

// The player chooses to which level his job points are to raise a job. A level that the table has no price for can't be
// bought.
class ExpMergeView : public Component {
 public:
  // Begins anew, with the job's present level and the points that the player has now.
  void Init(const Ptr<CharacterModel>& job);
  void OnSetJobMergeConfirmView(bool isJobExpPlus);  // one level more, or one less
  void OnAllSetJobMergeConfirmView();                // as far as the points lead
  void OnReSetJobMergeView();
  void SetCheckJobMergeView();  // which buttons work
  void AddCharacterPoint();     // tells the screen what to spend

 protected:
  void OnCreate() override;

 private:
  std::optional<int> CostOf(int level) const;  // of the step from that level to the next
  bool CanRise() const { return nextCharacterPoint && *nextCharacterPoint <= afterCharacterPoint; }
  void Rise();
  void ShowNextCost();
  void ShowChoice();

  WIRED(Text, jobLevelValueText);
  WIRED(Text, jobLevelMaxValueText);
  WIRED(Text, afterJobLevelText);
  WIRED(Text, afterJobLevelValueText);
  WIRED(Text, afterJobLevelMaxValueText);
  WIRED(Text, nextLevelExpValueText);
  WIRED(Text, jobExpValueText);
  WIRED(Text, afterJobExpValueText);
  WIRED(Button, expMinusButton);
  WIRED(Button, expPlusButton);
  WIRED(Button, expResetButton);
  WIRED(Button, expAllMergeButton);
  WIRED(Button, expMergeButton);

  Ptr<CharacterModel> characterModel;
  std::vector<Model::Mst::CharacterLevelUpExpMstModel> characterLevelUpExpMstModelItr;
  Ptr<Model::User::UserModel> userModel;
  int afterLevel{}, afterCharacterPoint{};
  std::optional<int> nextCharacterPoint;  // none where no further level can be bought
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::ExpMergeView;
}
