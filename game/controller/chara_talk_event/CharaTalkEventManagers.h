/*
 * Supplies a talk with its pictures and sounds. The sprite manager goes through the rows once,
 * requests a portrait and a log icon for each named picture, and waits for both tables, so Load
 * has to finish before the getters are of use. The sound manager only sets the cue names for the
 * shared dialogue sounds.
 */
#pragma once
#include "game/config/chara_talk_event/CharaTalkEventDefineClass.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/novel/DialogueAssets.h"
#include "game/model/chara_talk_event/TalkEventStoryMstModel.h"

namespace Varek::Controller::CharaTalkEvent {

// The pictures of a talk and their icons for the log, by their names alone.
class CharaTalkEventSpriteManager {
 public:
  // The rows are taken by value so that the routine has its own copy across its waits. The owner
  // is a reference and must outlive them.
  Routine Load(Component& owner, std::vector<TalkEventStoryMstModel> rows) {
    using Define = CharaTalkEventDefineClass;
    for (const auto& row : rows) {
      const std::string icon = row->resourceName + "_icon";
      // A row without a picture name requests nothing, else its icon would be called just "_icon".
      if (row->resourceName.empty()) continue;
      charaSpriteDictionary.Fetch(owner, row->assetbundleName, row->resourceName, row->resourceName);
      charaLogIconDictionary.Fetch(owner, row->assetbundleName, icon, icon);
    }
    // Looking at the first row is enough as long as the rows all belong to one character, as the
    // talk scene passes them.
    if (!rows.empty() && Define::IsZerava(rows.front()->characterUniqueId))
      charaSpriteDictionary.Fetch(owner, "charatalkevent/charaimage", Define::zeravaBroResourceName,
                                  Define::zeravaBroResourceName);
    co_await charaSpriteDictionary.Missing();
    co_await charaLogIconDictionary.Missing();
  }
  static RoutineOf<SpritePtr> LoadOtherSprite(std::string assetbundleName, std::string resourceName) {
    return VarekAssetLoader::LoadSpriteFromAssetBundle(std::move(assetbundleName), std::move(resourceName));
  }
  SpritePtr GetCharaImageSprite(const std::string& key) const { return charaSpriteDictionary.Get(key); }
  const Manager::Novel::SpriteTable& GetCharaLogIconSprite() const { return charaLogIconDictionary; }

 private:
  Manager::Novel::SpriteTable charaSpriteDictionary, charaLogIconDictionary;
};

class CharaTalkEventSoundManager : public Manager::Novel::DialogueSounds {
 public:
  CharaTalkEventSoundManager()
      : DialogueSounds("se_whiteday", {"se_whiteday@001", "se_whiteday@002", "se_whiteday@003", "se_whiteday@004",
                                       "se_whiteday@005"}) {}
  // The cue is passed on as its number, so reordering SECueName changes which sound is requested.
  void PlaySe(SECueName cueName) const { PlayButtonSound(static_cast<size_t>(cueName)); }
};

}  // namespace Varek::Controller::CharaTalkEvent
