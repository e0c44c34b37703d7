/*
 * Turns the lock terms of a stage into the one message the player reads. The factory goes through
 * the terms in a fixed order and makes the model of the first one above 0. That model's
 * constructor builds its text once and hands it to the base class, which keeps it. A text normally
 * also blocks the select button; the mission model shows one and still lets the button be pushed.
 */
#include "game/model/quest_out_battle/stage/QuestInPossibleStageModels.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"

namespace Varek::Model::QuestOutBattle {

namespace {

using Texts = QuestOutBattleDefine;

// The digits are a date and time written as one number: 20300131150000 is 31 January 2030,
// 15:00:00. It is read as Japanese time and converted before the days are worked out. Digits that
// don't parse give an empty text, but the caller's label stays in front, so the message isn't
// empty and the stage stays locked.
std::string TimeLeftUntil(int64_t digits) {
  const auto start = DateTime::Parse(std::to_string(digits), "yyyyMMddHHmmss");
  return start ? DateUtil::CreateDaysLeftText(ServerTime::GetConvertTimeFromJst(*start), false, "") : "";
}

}  // namespace

QuestStartTimePossibleStageModel::QuestStartTimePossibleStageModel(int64_t startTime)
    : QuestBaseInPossibleStageModel(LocalizationManager::LocalizeScript("開催時間") + " " + TimeLeftUntil(startTime)) {}

QuestStageMstIdPossibleStageModel::QuestStageMstIdPossibleStageModel()
    : QuestBaseInPossibleStageModel(Texts::joinNotTextAsNotReachedClear()) {}

// A stage that the masters lack has no name to put into the sentence, so the general text is used
// instead.
QuestMissionCompletePossibleStageModel::QuestMissionCompletePossibleStageModel(const QuestStageMstModel& stage)
    : QuestBaseInPossibleStageModel(stage ? Texts::joinNotTextNotQuestMissionComplete(stage->name)
                                          : Texts::joinNotTextAsNotReachedClear()) {}

QuestLevelPossibleStageModel::QuestLevelPossibleStageModel(int level)
    : QuestBaseInPossibleStageModel(Texts::joinNotTextNotReachedRank(level)) {}

QuestTotalPowerPossibleStageModel::QuestTotalPowerPossibleStageModel(int totalPower)
    : QuestBaseInPossibleStageModel(
          Texts::joinNotTextNotReachedTotalPower(ToStringExtand::ToStringWithComma(totalPower))) {}

QuestMedalNumPossibleStageModel::QuestMedalNumPossibleStageModel(int medalNum)
    : QuestBaseInPossibleStageModel(Texts::joinNotTextNotReachedMedalNum(ToStringExtand::ToStringWithComma(medalNum))) {
}

QuestMissionPossibleStageModel::QuestMissionPossibleStageModel()
    : QuestBaseInPossibleStageModel(
          LocalizationManager::Localize(Texts::joinNotTextNotMission.key, "特定ミッションクリアで解放")) {}

QuestMiniTutorialPossibleStageModel::QuestMiniTutorialPossibleStageModel()
    : QuestBaseInPossibleStageModel(
          LocalizationManager::Localize(Texts::joinNotTextNotMiniTutorial.key, "十節で二人を引き合わせることで解放")) {}

Ptr<QuestBaseInPossibleStageModel> QuestBaseInPossibleStageModelFactory::Create(
    const InPossibleUnitQuestStageRecord& terms) {
  // The first match wins, so the order of these tests is the priority: with a start time and
  // termsType1 = 30 both set, the player hears only of the time.
  if (terms.termsType4 > 0) return MakePtr<QuestStartTimePossibleStageModel>(terms.termsType4);
  // The id itself isn't passed on, so this text names no stage.
  if (terms.termsType3 > 0) return MakePtr<QuestStageMstIdPossibleStageModel>();
  // Here the term is a stage's id, not an amount, and has to be looked up for its name.
  if (terms.termsType5 > 0)
    return MakePtr<QuestMissionCompletePossibleStageModel>(
        QuestStageMstModelRepository::GetByQuestStageMstId(terms.termsType5));
  if (terms.termsType1 > 0) return MakePtr<QuestLevelPossibleStageModel>(terms.termsType1);
  if (terms.termsType2 > 0) return MakePtr<QuestTotalPowerPossibleStageModel>(terms.termsType2);
  if (terms.termsType6 > 0) return MakePtr<QuestMedalNumPossibleStageModel>(terms.termsType6);
  if (terms.termsType7 > 0) return MakePtr<QuestMissionPossibleStageModel>();
  if (terms.termsType8 > 0) return MakePtr<QuestMiniTutorialPossibleStageModel>();
  // With no term set the message is empty and the button can be pushed, so callers get a model in
  // this case too.
  return MakePtr<QuestBaseInPossibleStageModel>();
}

}  // namespace Varek::Model::QuestOutBattle
