#pragma once
#include "game/model/character/CharacterModel.h"
#include "game/model/common/OwnedRows.h"

namespace Varek::Model::Character {

// What is made from a master is none when that is none.
struct CharacterModelFactory {
  static Ptr<CharacterModel> Create(const Data::Character::CharacterDataRecord& characterDataRecord);
  // Another player's.
  static Ptr<CharacterModel> CreateByData(int userId, int characterMstId, int characterLevel);
  static Ptr<CharacterModel> CreateByCharacterMstRecord(const CharacterMstModel& master);  // at level 0
  static Ptr<CharacterModel> MakeByCharacterMstRecord(const CharacterMstModel& master);    // at its highest level
};

// Only GetCharacterModelList fetches. Every call makes new models, and an id without a row gives none.
//
//   const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(onError);
//   if (!jobs) co_return;
struct CharacterModelRepository {
  // The player's own.
  static RoutineOf<Loaded<Ptr<CharacterModel>>> GetCharacterModelList(ApiErrors onError = {});
  static CharacterModels GetAll();
  static CharacterModels GetAwakenedAllCharacterModelItr();
  static Ptr<CharacterModel> GetByCharacterDataId(int characterDataId);
  static Ptr<CharacterModel> GetDataOrMstByCharacterMstId(int characterMstId);  // or else the master's
  // Stores these values of one job, and gives all.
  static CharacterModels UpdateGetAll(int characterDataId, int level, int maxLevel, int limitBreakCount, int exp,
                                      bool isJobAwakening);

  // The masters', whether the player has them or not.
  static CharacterModels GetAllByCharacterMst();
  static CharacterModels GetAllByCharacterMstAvailable();
  static CharacterModels GetAllByCharacterMstForCollection();
  // The first available job of each character of the story, and of each collaboration.
  static CharacterModels GetListByCharacterUniqueId(bool excludeCollabo);
  static CharacterModels GetCollaborationUniqueList();
  static Ptr<CharacterModel> GetByCharacterMstId(int characterMstId);   // at level 0
  static Ptr<CharacterModel> MakeByCharacterMstId(int characterMstId);  // at its highest level

  static Ptr<CharacterModel> GetByCharacterMstId(int userId, int characterMstId, int characterLevel);
};

}  // namespace Varek::Model::Character

namespace Varek {
using Model::Character::CharacterModelFactory;
using Model::Character::CharacterModelRepository;
}  // namespace Varek
