#pragma once
#include "engine/render/Sprite.h"
#include "game/model/character/CharacterMstModel.h"

// What the popups of a guild battle are opened with.
namespace Varek::View::GvgBattle {

using SpecialEffects = CharacterAbilitySpecialEffectMstModelRepository::Models;

// "ConfirmArtPopup"
struct GvgBattleConfirmArtPopupParam {
  int artMstId{};
  bool isSameKindSummoned{};  // by the guild
  bool isNowOnSummon{};       // one of the player's is being prepared, or acts
  bool isOwnSummoned{};       // the player has summoned in this battle
  int currentSp{};
};

// "UsedSummonDetailPopup"
struct GvgBattleConfirmUsedArtPopupParam {
  int artMstId{};
  bool isOwn{};
  int usePlayerID{}, guildID{};
  bool isRealTimeSpectator{};
};

// "UltimateSkillDetailPopup"
struct GvgBattleUltimatePopupParam {
  int ultimateArtMstId{};  // the number of its method
  SpritePtr faceImage;
  bool isBuff{};  // it is in force
};

// "GuildMemberListPopup", and "ReplayDualGuildMemberListPopup" with tabs for both guilds
struct GvgBattleMemberListPopupParam {
  int viewGuildId{};   // shown first
  int enemyGuildId{};  // the other one, in a replay
  bool isOwn{};
  SpecialEffects characterAbilitySpecialEffectMstList;
  bool isVOZTournament{};
  SpritePtr FlagSprite;
};

// "DeckChangeListPopup"
struct GvgBattleDeckChangeListPopupData {
  bool isEve{};  // a change costs nothing yet
  int userId{};
  SpecialEffects characterAbilitySpecialEffectMstList;
};

// "PartySequenceChangePopup"
struct GvgBattlePartySequenceChangePopupData {
  bool isFront{};
  SpecialEffects characterAbilitySpecialEffectMstList;
};

}  // namespace Varek::View::GvgBattle
