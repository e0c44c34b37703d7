#pragma once
#include "engine/assets/Assets.h"
#include "engine/render/Material.h"
#include "game/model/character/CharacterModel.h"

namespace Varek::AssetBundle::Character {

// The pictures of jobs. Each load ends, with none when the picture or the job is missing.
//
//   if (const auto icon = co_await CharacterAssetLoader::LoadCharacterIconSprite(job)) image->SetSprite(icon);
struct CharacterAssetLoader {
  using Job = Ptr<CharacterModel>;
  // Either may be missing.
  struct SpiritAssets {
    SpritePtr sprite;
    MaterialPtr material;
  };

  static constexpr const char* CharacterIconPrefix = "CharacterIcon";
  static constexpr const char* CharacterBalloonIconPrefix = "CharacterBalloonIcon";
  static constexpr const char* CharacterSPrefix = "CharacterS";
  static constexpr const char* CharacterLPrefix = "CharacterL";
  static constexpr const char* CharacterAtlasPrefix = "CharacterSpineAtlas";
  static constexpr const char* CharacterChatPrefix = "CharacterChat";
  static constexpr const char* CharacterSpineAssetBundleNamePrefix = "character_spine/";
  static constexpr const char* CharacterSpineLAssetBundleNamePrefix = "character_spine_l_prefab/";
  static constexpr const char* CharacterSpineLResourceNamePrefix = "character_spine_l_";
  static constexpr const char* SpiritImageResourceName = "SpiritImage";
  static constexpr const char* SpiritMTResourceName = "SpiritMT";
  static constexpr const char* CharacterMiniIconAssetBundleNamePrefix = "character_mini_icon/";
  static constexpr const char* CharacterMiniIconResourceNamePrefix = "CharacterMiniIcon";

  static RoutineOf<SpritePtr> LoadCharacterIconSprite(const Job& characterModel);
  static RoutineOf<SpritePtr> LoadCharacterIconSprite(const std::string& resourceName,
                                                      const std::string& assetBundleName);
  static RoutineOf<SpritePtr> LoadCharacterSSprite(const Job& characterModel);
  static RoutineOf<SpritePtr> LoadCharacterLSprite(const Job& characterModel);
  static RoutineOf<SpritePtr> LoadCharacterChatSprite(const Job& characterModel);
  static RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(const CharacterMstModel& characterMstModel);
  static RoutineOf<SpritePtr> LoadCharacterBalloonIconSprite(const std::string& resourceName,
                                                             const std::string& assetBundleName);
  static RoutineOf<SpritePtr> LoadCharacterMiniIconSprite(const std::string& resourceName);

  // The sheet that dresses the job's figure. The three little pigs have three, of which one is drawn at random.
  static RoutineOf<TexturePtr> LoadCharacterSpineAtlasTexuture(Job characterModel, bool deletion = false);
  static void UnloadCharacterSpineAtlasTexuture(const Job& characterModel);
  static void UnloadTexture2DCache();  // until then every sheet stays in memory

  // The large, moving picture.
  static RoutineOf<Ptr<Prefab>> LoadCharacterSpineLPrefab(Job characterModel, bool deletion = false);
  static void UnloadCharacterSpineLPrefab(const Job& characterModel);

  static RoutineOf<SpiritAssets> LoadSpiritAssets(int characterMstId);
};

}  // namespace Varek::AssetBundle::Character

namespace Varek {
using AssetBundle::Character::CharacterAssetLoader;
}
