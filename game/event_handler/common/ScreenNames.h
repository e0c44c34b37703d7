/*
 * Gives screens and views shared constants for backgrounds, footer tabs, popup names and web
 * pages. The popup names and paths are plain strings that are resolved at run time, so the
 * compiler can't notice a wrong one. The using directive at the end makes everything here
 * reachable from Varek without the longer namespace.
 */
#pragma once

namespace Varek::EventHandler::Common {

// The backgrounds that a screen can stand in front of.
enum class BackType {
  // Values count up from 0 in this order, so Guild is 3; an entry put in the middle shifts the
  // number of every later one.
  None,
  NoChange,
  Default,
  Guild,
  QuestCollapse,
  QuestHatred,
  QuestReal,
  GuildBoxGacha,
  ShootingGacha,
  Bookie,
  Museum,
  GvgEventPreliminaryBattle,
  GvgEventUltimateBattle,
  Black,
  NightmareSearch,
  GveOutBattle,
  QuestFusion,
  GvgTournamentMain,
  GvgTournamentSub,
  White,
  GvgSpecialEvent,
  SugorokuReward,
  QuestEventScrollMap,
  GvgColosseumSpecialEvent,
  RaidOutBattle,
  QuestSelection,
  QuestSelectionSecond,
  EventHotSpring,
  QuestEventMap2D,
  DrellShootingGacha,
  Solo,
  VozQualifier,
  VozTournament,
  VozTournamentBookie
};

// None is 0, so a value-initialised tab is no tab.
enum class FooterButtonType { None, MyPage, Quest, Deck, Merge, Gacha, Menu, Chat };

// Popups that every screen may open, and the pages of the game's web site.
struct ScreenNames {
  // These are pointers to characters: compare them as std::string, since == between two of them
  // compares addresses.
  static constexpr const char* CommonOKPopupName = "CommonOKPopup";
  static constexpr const char* CommonQuestionPopupName = "CommonQuestionPopup";
  static constexpr const char* CommonSelectPopupName = "CommonSelectPopup";
  static constexpr const char* CommonObjectDetailPopupName = "CommonObjectDetailPopup";
  static constexpr const char* MaintenancePopupName = "MaintenancePopup";
  static constexpr const char* BanPopupName = "BanPopup";
  // The text differs from the constant's name; search for "LoginAccount" to find its uses as a
  // string.
  static constexpr const char* LoginBanPopupName = "LoginAccount";
  static constexpr const char* webViewPopupName = "CommonWebViewPopupParts";
  static constexpr const char* ScenarioChoicePopup = "ScenarioChoicePopup";
  static constexpr const char* SelectFlagPopupName = "SelectFlagPopup";
  static constexpr const char* cardDetailPopupName = "CardDetailPopup";
  static constexpr const char* CardRefinePopupName = "CardRefinePopupParts";
  static constexpr const char* CardSortingPopupName = "CardSortingPopupParts";
  static constexpr const char* CardGoldLimitCannotSelectPopupName = "CardGoldLimitCannotSelectPopupParts";
  static constexpr const char* NumberValueChangePopupName = "NumberValueChangePopupParts";
  static constexpr const char* MiniTutorialPopupName = "MiniTutorialPopupParts";
  static constexpr const char* cacheClearPopupName = "CacheClearPopup";

  // Paths without a host, which has to be put in front before a page can load.
  static constexpr const char* paymentDocumentUrl = "/web/legal_document/get_trading_and_payment_document";
  static constexpr const char* legalDocumentUrl = "/web/legal_document/get_terms_document";
  static constexpr const char* contractDocumentUrl = "/web/legal_document/get_crystal_terms_document";
  static constexpr const char* privatePolicyUrl = "/web/legalDocument/getPrivacyPolicyDocument";
  static constexpr const char* announceUrl = "/web/announce/index";
  // A pattern to fill in before use: with 12 for {0} and 1 for {1} it ends in
  // "announceMstId=12&isHideBackButton=1".
  static constexpr const char* announceBodyUrl = "/web/announce/body?announceMstId={0}&isHideBackButton={1}";
  // Already carries a query, so a further parameter is joined with & and not with ?.
  static constexpr const char* contactUsUrl = "/web/contact_us?isAppTop=1";
};

}  // namespace Varek::EventHandler::Common

namespace Varek {
using namespace EventHandler::Common;
}
