#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"
#include "game/model/mst/CharacterAbilityMstModel.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::View::Job {

using Model::Mst::CharacterAbilityMstModel;

// One ability of a job: its kind, its name, the level that brings it, and whether the job has it.
class JobSkillParts : public Component {
 public:
  using AbilitySkillType = CharacterAbilityMstModel::AbilitySkillType;
  static constexpr float awakeningTextTwoLineSpecing = 0.8f;

  // A colour is six hexadecimal digits, or empty. That of a drawback comes first.
  void SetJobSkillMergeConfirmView(const std::string& name, int level, bool isMinus, const std::string& labelColor);
  void SetJobAwakeningSkillMergeConfirmView(const std::string& name, bool isMinus, const std::string& labelColor);
  void SetJobSkillListView(bool isCheck, AbilitySkillType jobDetailSkillType, bool showCheckIcon);
  void SetJobAwakeningSkillListView(bool isCheck, bool showCheckIcon);
  void SetAcquiredCheckJobSkillViewDarkBack(bool isCheck) { SetCheck(isCheck, isCheck); }
  void SetAcquiredCheckJobSkillViewLightBack(bool isCheck) { SetCheck(isCheck, !isCheck); }

 private:
  enum class Kind { Common, Job, Support, Awakening };

  void SetName(const std::string& name, bool isMinus, const std::string& labelColor);
  void SetBadge(Kind kind, bool isAcquired, bool showCheckIcon);
  void SetCheck(bool isCheck, bool isLight);
  void MakeRoomForTwoLines();

  WIRED_LIST(Image, badges, 4);  // by kind; pale while the ability is locked
  WIRED(Text, jobSkillNameValueDarkText);
  WIRED(Text, jobSkillNameValueLightText);
  WIRED(Text, jobSkillLevelValueText);
  WIRED(Image, checkIconOnImage);
  WIRED(Image, checkIconOffImage);
  bool showsCheck = false, isChecked = false;
};

// A column of them, as high as they are. Each Init… replaces the rows and gives their number.
class CharacterSkillListView : public Component {
 public:
  using Abilities = std::vector<CharacterAbilityMstModel>;

  int InitAll(const Abilities& abilities, int level, bool dark, bool showCheckIcon);
  int InitAcquired(const Abilities& abilities, int level, bool dark, bool showCheckIcon);
  // What a rise from the one level to the other brings.
  int InitRangeAcquired(const Abilities& abilities, const Ptr<Model::Character::CharacterModel>& characterModel,
                        int beforeLevel, int afterLevel, bool dark, bool showCheckIcon,
                        const std::string& labelColor = {});
  // The first of these alone.
  int InitRangeAcquired(const std::vector<JobAwakeningAbilityMstModel>& abilities, int afterLevel, bool dark,
                        bool showCheckIcon, const std::string& labelColor = {});
  void UpdateList(int level, bool dark);
  void ClearList();

 private:
  int Fill(Abilities abilities, int level, bool dark, bool showCheckIcon, const std::string& labelColor);
  JobSkillParts& AddRow();

  WIRED_TEMPLATE(JobSkillParts, jobSkillListPrefab);
  Abilities abilityMstItr;  // empty while an awakening's ability is shown
  std::vector<Ref<JobSkillParts>> jobSkillPartsList;
  bool showCheckIcon = true;
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::CharacterSkillListView;
using View::Job::JobSkillParts;
}  // namespace Varek
