/*
 * Plain records for quest settings: kinds of enemy, the texts and icons of the area window for
 * each character, and popups and scenarios tied to stages and areas. The three structs that derive
 * from StoredValueBase are the roots, and the others nest inside their vectors. RECORD names every
 * field of its struct, so keep it in step when a field is added or renamed. Ids are held as bare
 * ints and nothing here checks them.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::QuestOutBattle {

struct QuestEnemyKind {
  int kindId{};
  std::string kindName;  // the key of a server's text

  RECORD(QuestEnemyKind, kindId, kindName)
};

struct QuestEnemyConfigValue : StoredValueBase {
  std::vector<QuestEnemyKind> kind;

  RECORD(QuestEnemyConfigValue, kind)
};

struct QuestAreaWindowTextValue {
  int mapGroupType{};
  std::string text;

  RECORD(QuestAreaWindowTextValue, mapGroupType, text)
};

// A character's picture on a map, and who lost against whom there.
struct QuestAreaIconAssetName {
  int mapGroupType{};
  std::string iconAssetName, iconResourceName;
  int firstLose{}, firstLoseAreaMstId{}, secondLoseAreaMstId{};
  std::string loseCharacterName;

  RECORD(QuestAreaIconAssetName, mapGroupType, iconAssetName, iconResourceName, firstLose, firstLoseAreaMstId,
         secondLoseAreaMstId, loseCharacterName)
};

// Elements of both lists carry their own mapGroupType, so the lists need not agree in length or
// order.
struct QuestAreaWindowCharacterValue {
  int characterUniqueId{};
  std::vector<QuestAreaWindowTextValue> textList;
  std::vector<QuestAreaIconAssetName> iconAssetNameList;

  RECORD(QuestAreaWindowCharacterValue, characterUniqueId, textList, iconAssetNameList)
};

struct QuestAreaWindowTextConfigValue : StoredValueBase {
  std::vector<QuestAreaWindowCharacterValue> questAreaWindowTextList;

  RECORD(QuestAreaWindowTextConfigValue, questAreaWindowTextList)
};

struct QuestResultWebViewPopup {
  int questStageMstId{};
  std::string webViewUrl;

  RECORD(QuestResultWebViewPopup, questStageMstId, webViewUrl)
};

struct AreaIntroductionScenarioData {
  int questAreaMstId{}, scenarioStoryIndex{};

  RECORD(AreaIntroductionScenarioData, questAreaMstId, scenarioStoryIndex)
};

struct QuestStageConfigValue : StoredValueBase {
  // Holds a single stage; 0, the default, names none.
  int specialPopupTargetQuest{};  // the stage whose result opens the page below
  std::string questStageMenuPopupText;
  std::vector<std::string> specialPopupTextList;
  std::string questResultPopupText;  // the address of the page
  // Each entry pairs its own stage with its own address, so several stages can have a page.
  std::vector<QuestResultWebViewPopup> questResultWebViewPopupList;
  std::vector<AreaIntroductionScenarioData> areaIntroductionScenarioList;

  RECORD(QuestStageConfigValue, specialPopupTargetQuest, questStageMenuPopupText, specialPopupTextList,
         questResultPopupText, questResultWebViewPopupList, areaIntroductionScenarioList)
};

}  // namespace Varek::Data::QuestOutBattle
