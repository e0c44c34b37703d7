#include "game/model/common/ObjectModel.h"

#include "game/global/ContentsBlocker.h"

namespace Varek::Model::Common {

bool ObjectModel::IsCharacterObject(int type) {
  return Is(type, ObjectType::typeCharacter, ObjectType::typeBattleCharacterMultiple) &&
         !IsBattleCharacterMultiple(type);
}

bool ObjectModel::IsBattleCharacterMultiple(int type) {
  return Is(type, ObjectType::typeBattleCharacterMultiple) &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange);
}

}  // namespace Varek::Model::Common
