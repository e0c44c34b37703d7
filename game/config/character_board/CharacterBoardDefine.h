#pragma once
#include "common/manager/sound/SoundPlayData.h"
#include "game/Varek.h"
#include "game/global/language/TextKey.h"

namespace Varek::Controller::CharacterBoard {

// The lock on a node that a mission opens.
enum class CharacterBoardLockState {
  Closed,
  Ready,  // a tap releases it
  Open,   // is being released
  Opened
};

// What the popup of a node is about.
enum class CharacterBoardPopupType {
  SkillRelease,
  SkillShortage,
  SkillConfirm,
  SkillAcquired,
  SkillReselect,
  LockConfirm,
  RouteBlockRelease,
  RouteBlockShortage,
  RouteBlockConfirm
};

// What OK in the popup about crystals asks for.
enum class CharacterBoardReselectPopupOkType { Reselect, ItemShopCrystal };

// The piece where lines meet, and how far it is turned.
enum class CharacterBoardLineJoint { None, L, L_90, L_180, L_270, T, T_90, T_180, T_270, Cross };

// The names, numbers, sounds and texts of the characters' boards.
struct CharacterBoardDefine {
  static constexpr int InvalidNodeMstId = 0, InvalidMissionMstId = 0, InvalidPayItemMstId = 0, InvalidAbilityMstId = 0;
  static constexpr int InvalidLineSiblingIndex = -1;
  static constexpr int AllEffectAbilityCharacterUniqueId = 0;  // of an ability that works for every character
  static constexpr int RedColorRemainingNodeNum = 0;           // the number shows in red when it is not above this
  static constexpr int AddOpenNodeLimitNumBonusItemNum = 1;
  static constexpr int MiniTutorial02ConditionsOpenNodeNum = 20;
  // The parts of a line that branches off.
  static constexpr int BranchLineStartIndex = 0, BranchLineRelayIndex = 1, BranchLineDestIndex = 2, BranchLineNum = 3;

  static constexpr const char* StoneUsePopupName = "CharacterBoardStonePopup";
  static constexpr const char* CharacterBoardNodePopupName = "CharacterBoardNodePopup";
  static constexpr const char* AddOpenNodeLimitNumPopupName = "CharacterBoardAddOpenNodeLimitNumPopup";

  static constexpr const char* SoundFileName = "se_CharacterBoard_001";
  static SoundPlayData SeSkillRelease() { return {SoundFileName, "se_CharacterBoard_001@001"}; }
  static SoundPlayData SeLineMove() { return {SoundFileName, "se_CharacterBoard_001@002"}; }
  static SoundPlayData SeLockRelease() { return {SoundFileName, "se_CharacterBoard_001@003"}; }
  static SoundPlayData SeRouteBlockRelease() { return {SoundFileName, "se_CharacterBoard_001@004"}; }

  // PopupTitleTextSkillReselect(price). Popups without a title or a button have an empty text there.
  static constexpr TextKey PopupTitleTextSkillRelease{52640}, PopupTitleTextSkillShortage{52641},
      PopupTitleTextSkillReselect{52642}, PopupTitleTextSkillReselectConfirm{52643},
      PopupTitleTextNotEnoughStone{52644}, PopupTitleTextLockConfirm{52645}, PopupTitleTextRouteBlockRelease{52646},
      PopupTitleTextRouteBlockShortage{52647}, PopupTitleTextLockSuffix{52648}, PopupTitleTextRouteBlock{52649},
      PopupDescriptionTextRouteBlock{52650}, PopupSkillSelectText{52651}, PopupSkillReSelectText{52652},
      PopupAddOpenNodeLimitNumText{52653}, PopupAddOpenNodeLimitNumShortageText{52654},
      PopupAddOpenNodeLimitNumOkText{52655}, PopupButtonTextOk{15696}, PopupButtonTextCancel{19826},
      PopupButtonTextClose{250}, PopupTextOpenNodeLimit{52656}, PopupTextSealConfirm{52657},
      PopupMissionConditionsText{52658};
};

}  // namespace Varek::Controller::CharacterBoard

namespace Varek {
using Controller::CharacterBoard::CharacterBoardDefine;
using Controller::CharacterBoard::CharacterBoardLineJoint;
using Controller::CharacterBoard::CharacterBoardLockState;
using Controller::CharacterBoard::CharacterBoardPopupType;
using Controller::CharacterBoard::CharacterBoardReselectPopupOkType;
}  // namespace Varek
