#pragma once
#include "engine/core/Routine.h"
#include "game/data/tutorial/MiniTutorialRecords.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::Tutorial {

// What is released to the player and what they have seen, as it was when the model was made. Without a progress record
// nothing is released and nothing finished.
//
//   if (UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased()) …
class MiniTutorialModel {
 public:
  MiniTutorialModel(const std::optional<UserMiniTutorialDataRecord>& progress,
                    const std::optional<UserMiniTutorialDisableMessageRecord>& messages)
      : flags(progress.value_or(UserMiniTutorialDataRecord())),
        messages(messages.value_or(UserMiniTutorialDisableMessageRecord())),
        hasRecord(progress) {}

  bool ExitsRecord() const { return hasRecord; }
  int UserId() const { return flags.userId; }
  // True for every kind without a flag.
  bool IsMiniTutorialFinishedByType(MiniTutorialType type) const;

  bool HasGuildReleased() const { return flags.t01; }
  bool HasQuestEventReleased() const { return flags.t08; }
  bool isQuestEventReleaseTutorialFinished() const { return flags.t09; }
  bool HasQuestUnitReleased() const { return flags.t10; }
  bool isQuestUnitReleaseTutorialFinished() const { return flags.t11; }
  // Released, and the guides have said so.
  bool CanEnterQuestEvent() const { return HasQuestEventReleased() && isQuestEventReleaseTutorialFinished(); }
  bool CanEnterQuestUnit() const { return HasQuestUnitReleased() && isQuestUnitReleaseTutorialFinished(); }
  bool isMypageMiniTutorialFinished() const { return flags.t14; }
  bool HasHatredCleared() const { return flags.t22; }
  bool HasStorageReleased() const { return flags.t36; }
  bool HasStorageTutorialCleared() const { return flags.t37; }
  bool IsClearBothMirrowAnswer() const { return flags.t53 && flags.t54; }
  bool isGvgDeckSubSet() const { return flags.t32; }
  static MiniTutorialType gvgDeckSubSet() { return MiniTutorialType::GvgDeckSubSet; }
  bool isMultipleCharacter() const { return flags.t55; }
  bool isMultipleCharacterHave() const { return flags.t57; }
  bool IsSupportJobRelease() const { return flags.t59; }

  // Why a feature is still locked, in the player's language; empty but for these three kinds.
  std::string GetDisableMessageByType(MiniTutorialType type) const;
  std::string GuildDisableMessage() const { return GetDisableMessageByType(MiniTutorialType::GuildRelease); }
  std::string QuestEventDisableMessage() const { return GetDisableMessageByType(MiniTutorialType::QuestEventRelease); }
  std::string QuestUnitDisableMessage() const { return GetDisableMessageByType(MiniTutorialType::QuestUnitRelease); }

 private:
  UserMiniTutorialDataRecord flags;
  UserMiniTutorialDisableMessageRecord messages;
  bool hasRecord;
};

struct UserMiniTutorialDataModelRepository {
  // Never fetches: the login has done that.
  static MiniTutorialModel GetMiniTutorialModel();
  // Fetched when the record is missing. None when that fails; onError then has the reason.
  static RoutineOf<std::optional<MiniTutorialModel>> GetData(ApiErrors onError = {});
  static void DeleteAllMiniTutorialData();
  // Replaces both tables with the records that the answer holds.
  template <class Answer>
  static void UpdateMiniTutorialDataRecord(const Answer& answer) {
    UpdateMiniTutorialDataRecord(&answer, valueType<Answer>);
  }
  static void UpdateMiniTutorialDataRecord(const void* answer, const ValueType& type);
};

}  // namespace Varek::Model::Tutorial

namespace Varek {
using Model::Tutorial::MiniTutorialModel;
using Model::Tutorial::UserMiniTutorialDataModelRepository;
}  // namespace Varek
