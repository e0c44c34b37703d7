/*
 * Builds a model of the mini tutorials from two local tables, one of flags and one of messages for
 * locked features. GetData asks the server only when the flags are missing. A model is a copy, so
 * one made before the tables were updated or deleted doesn't change with them.
 */
#include "game/model/tutorial/MiniTutorialModel.h"

#include "game/global/language/LocalizationManager.h"
#include "game/model/common/OwnedRows.h"
#include "game/net/tutorial/MiniTutorialApi.h"

namespace Varek::Model::Tutorial {

bool MiniTutorialModel::IsMiniTutorialFinishedByType(MiniTutorialType type) const {
  const auto flag = FlagOf(type);
  // The flag is a pointer to a member, applied to this model's own record.
  return !flag || flags.*flag;
}

std::string MiniTutorialModel::GetDisableMessageByType(MiniTutorialType type) const {
  // A text that begins with "Server" is taken as a key and localized; others are shown as they
  // came.
  const auto shown = [](const std::string& text) {
    return text.starts_with("Server") ? LocalizationManager::LocalizeServer(text) : text;
  };
  switch (type) {
    case MiniTutorialType::GuildRelease: return shown(messages.t01);
    case MiniTutorialType::QuestEventRelease: return shown(messages.t08);
    case MiniTutorialType::QuestUnitRelease: return shown(messages.t10);
    default: return "";
  }
}

MiniTutorialModel UserMiniTutorialDataModelRepository::GetMiniTutorialModel() {
  return {ReadFirstRow<UserMiniTutorialDataRecord>(), ReadFirstRow<UserMiniTutorialDisableMessageRecord>()};
}

RoutineOf<std::optional<MiniTutorialModel>> UserMiniTutorialDataModelRepository::GetData(ApiErrors onError) {
  // Only the progress record counts here; missing messages alone cause no request.
  if (auto known = GetMiniTutorialModel(); known.ExitsRecord()) co_return known;
  if (!co_await MiniTutorialApi::GetUserMiniTutorialData({}, onError)) co_return std::nullopt;
  co_return GetMiniTutorialModel();
}

void UserMiniTutorialDataModelRepository::DeleteAllMiniTutorialData() {
  for (const RecordType* table : MiniTutorialApi::tables) Rdb::Instance().DeleteAll(*table);
}

void UserMiniTutorialDataModelRepository::UpdateMiniTutorialDataRecord(const void* answer, const ValueType& type) {
  StoreAnswer(answer, type, MiniTutorialApi::tables);
}

}  // namespace Varek::Model::Tutorial
