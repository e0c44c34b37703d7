/*
 * Declares the rows from which navigator talks, character talk events and tutorials are told. A
 * navigator talk is split in two: one header with pictures and positions, and story rows that
 * carry the header's navigatorTalkMstId. Character events and tutorials have no header here, so
 * each of their rows repeats what groups it, such as characterUniqueId and level, or type and
 * objectId. A number in each line, talkNo or storyNo, gives its place within the group. The
 * structs only hold data and pass it to RECORD.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// The header of a navigator talk.
struct NavigatorTalkMstRecord : CachedRecordBase {
  int navigatorTalkMstId{};
  std::string name;
  // NaviUserDataValue remembers played talks by such a pair of type and value, not by
  // navigatorTalkMstId.
  int type{}, value{};
  std::string firstMotion, endMotion;
  int isBackground{};
  std::string bgAssetBundleName, bgResourceName, leftAssetBundleName, leftResourceName, rightAssetBundleName,
      rightResourceName;
  // Floats, left and right apart; both characters start at 0, 0.
  float leftPositionX{}, leftPositionY{}, rightPositionX{}, rightPositionY{};
  int displayType{}, canSkip{};
  bool isFadeout{};
  std::string detail;
  DateTime createdTime;

  RECORD(NavigatorTalkMstRecord, navigatorTalkMstId, name, type, value, firstMotion, endMotion, isBackground,
         bgAssetBundleName, bgResourceName, leftAssetBundleName, leftResourceName, rightAssetBundleName,
         rightResourceName, leftPositionX, leftPositionY, rightPositionX, rightPositionY, displayType, canSkip,
         isFadeout, detail, createdTime)
};

// One line of a navigator talk.
struct NavigatorTalkStoryMstRecord : CachedRecordBase {
  // The default 0 in talkType and navigatorType matches no enumerator of NavigatorTalkStorTalkType
  // (1 to 8) or NavigatorTalkStorNavigatorType (1 to 3), so an unfilled row has neither a valid
  // kind nor a speaker.
  int navigatorTalkStoryMstId{}, navigatorTalkMstId{}, talkNo{}, talkType{}, navigatorType{};
  std::string navigatorText, talkMotion, talkMotion2, questionTextA, questionTextB;
  // Answers A and B lead on by the id of a story row, not by its talkNo.
  int questionNextNavigatorTalkStoryMstIdA{}, questionNextNavigatorTalkStoryMstIdB{};
  std::string voiceQueueSheet, voiceQueueName, seQueueSheet, seQueueName, bgmQueueSheet, bgmQueueName;
  DateTime createdTime;

  RECORD(NavigatorTalkStoryMstRecord, navigatorTalkStoryMstId, navigatorTalkMstId, talkNo, talkType, navigatorType,
         navigatorText, talkMotion, talkMotion2, questionTextA, questionTextB, questionNextNavigatorTalkStoryMstIdA,
         questionNextNavigatorTalkStoryMstIdB, voiceQueueSheet, voiceQueueName, seQueueSheet, seQueueName,
         bgmQueueSheet, bgmQueueName, createdTime)
};

// One line of a character talk event.
struct TalkEventStoryMstRecord : CachedRecordBase {
  int talkEventStoryMstId{}, characterUniqueId{}, level{}, talkNo{};
  std::string assetbundleName, resourceName;
  int emotionNo{}, reactionNo{}, effectNo{}, speed{}, charaStartPosId{}, charaEndPosId{}, speakCharaId{};
  std::string text;
  bool isSelection{};
  std::string choice1, choice2;
  // These go by talkNo, unlike the ids in NavigatorTalkStoryMstRecord: with nextTalkNo2 at 9,
  // choice2 leads to the line whose talkNo is 9, whatever its talkEventStoryMstId.
  int nextTalkNo1{}, nextTalkNo2{};
  std::string voiceQueueSheet, voiceQueueName, seQueueSheet, seQueueName;

  RECORD(TalkEventStoryMstRecord, talkEventStoryMstId, characterUniqueId, level, talkNo, assetbundleName, resourceName,
         emotionNo, reactionNo, effectNo, speed, charaStartPosId, charaEndPosId, speakCharaId, text, isSelection,
         choice1, choice2, nextTalkNo1, nextTalkNo2, voiceQueueSheet, voiceQueueName, seQueueSheet, seQueueName)
};

// One line of a tutorial or mini tutorial.
struct TutorialStoryMstRecord : CachedRecordBase {
  // type and objectId together pick the tutorial, and storyNo the line within it.
  int tutorialStoryMstId{}, type{}, objectId{}, storyNo{};
  std::string storyText;
  int characterType{}, emotionType{};
  std::string voice;
  int isStop{};
  DateTime createdTime;

  RECORD(TutorialStoryMstRecord, tutorialStoryMstId, type, objectId, storyNo, storyText, characterType, emotionType,
         voice, isStop, createdTime)
};

}  // namespace Varek::Data::Mst
