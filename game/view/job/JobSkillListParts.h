#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"

namespace Varek::View::Job {

// An ability's name, and the level that brings it. It is pale while the job doesn't have it.
class JobShortDetailSkillParts : public Component {
 public:
  void SetJobAbilityTextBackgroundImage(int level) { ShowLevel(level); }
  void SetJobDetailSkillValueText(const std::string& name, bool isMinus) { ShowName(name, isMinus); }
  void SetAcquire(bool isAcquire) { canvasGroup->SetAlpha(isAcquire ? 1 : 0.5f); }

 protected:
  // False when the value has been refused.
  bool ShowLevel(int level);
  bool ShowName(const std::string& name, bool isMinus);

  WIRED(Text, jobDetailSkillLevelText);
  WIRED(Text, jobDetailSkillLevelValueText);
  WIRED(Text, jobDetailSkillValueText);

 private:
  WIRED_SELF(CanvasGroup, canvasGroup);
};

// The same with the ability's kind. It grows with a long name.
class JobDetailSkillParts : public JobShortDetailSkillParts {
 public:
  using Ability = Model::Mst::CharacterAbilityMstModel;

  void SetJobAbilityTextBackgroundImage(Ability::AbilitySkillType type, int level);
  void SetJobAwakeningAbilityTextBackgroundImage();
  void SetJobDetailSkillValueText(const std::string& name, bool isMinus);
  void SetJobDetailAwakeningSkillValueText(const std::string& name, bool isMinus);
  // What the ability gives while it is raised.
  void SetSkillUpResultValueText(const Ability& ability, const CharacterAbilitySpecialEffectMstModel& effect);

 private:
  enum class Kind { Common, Job, Support, Awakening, Unknown };

  void ShowKind(Kind kind, const std::string& label);
  void GrowTo(float height);

  WIRED_LIST(Image, backGroundImages, 4);  // by kind
  WIRED(Text, jobDetailSkillTypeNameValueText);
  WIRED(Text, jobDetailSkillContentNameText);
  WIRED_OPTIONAL(Text, jobDetailSkillUpResultValueText);
};

// A job's abilities in a scroll view, that of its awakening first.
class JobSkillListParts : public Component {
 public:
  void Init(const Ptr<CharacterModel>& job, const CharacterModel::Abilities& abilities,
            const std::vector<JobAwakeningAbilityMstModel>& awakeningAbilities);
  // For a list in a layout: asks for the height of its rows, within these bounds.
  void SetPreferredHeight(float minHeight, float maxHeight);

 private:
  JobDetailSkillParts& AddRow();

  WIRED(ScrollView, scrollRect);
  WIRED_TEMPLATE(JobDetailSkillParts, rowTemplate);
  WIRED(Text, emptyText);
  std::vector<Ref<JobDetailSkillParts>> rows;
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::JobShortDetailSkillParts;
using View::Job::JobSkillListParts;
}  // namespace Varek
