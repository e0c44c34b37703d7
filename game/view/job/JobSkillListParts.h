#pragma once
#include "engine/core/Log.h"
#include "engine/core/Wired.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/job/JobAwakeningAbilityMstModel.h"

namespace Varek::View::Job {

class JobShortDetailSkillParts : public Component {
 public:
  void SetJobAbilityTextBackgroundImage(int level) { PENDING("shows the level that brings an ability"); }
  void SetJobDetailSkillValueText(const std::string& name, bool isMinus) { PENDING("shows an ability's name"); }
  void SetAcquire(bool isAcquired) { PENDING("dims an ability that the job doesn't have yet"); }
};

class JobSkillListParts : public Component {
 public:
  void Init(const Ptr<CharacterModel>& job, const CharacterModel::Abilities& abilities,
            const std::vector<JobAwakeningAbilityMstModel>& awakeningAbilities) {
    PENDING("lists a job's abilities");
  }
};

}  // namespace Varek::View::Job

namespace Varek {
using View::Job::JobShortDetailSkillParts;
using View::Job::JobSkillListParts;
}  // namespace Varek
