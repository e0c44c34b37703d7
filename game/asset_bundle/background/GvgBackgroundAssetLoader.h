/*
 * Gives each kind of guild battle picture its own loader over two families of bundles, one for the
 * battlefield and one shared by the revival and SP pictures.
 */
#pragma once
#include "engine/assets/Assets.h"
#include "game/Varek.h"

namespace Varek::AssetBundle::Background {

// The numbered pictures of a guild battle's field, of its revival ship and of its game for SP.
struct GvgBackgroundAssetLoader {
  // The slash is part of the prefix, as the padded number is joined straight on:
  // "gvg_background/002".
  static constexpr const char* AssetBundleNamePrefix = "gvg_background/";
  static constexpr const char* ResourceSpriteNamePrefix = "sprite";
  static constexpr const char* ResourceTextureNamePrefix = "texture";
  // Textures alone carry this, after the number.
  static constexpr const char* ResourceTextureNameSuffix = "Custom";
  static constexpr const char* OtherAssetBundleNamePrefix = "gvg_other_background/";
  static constexpr const char* RevivalResourceSpriteNamePrefix = "revival";
  static constexpr const char* SpRecoveryResourceSpriteNamePrefix = "spRecovery";

  // Only here does the caller choose the pivot; the other sprites take the default of
  // VarekAssetLoader.
  static RoutineOf<SpritePtr> LoadGvgBackgroundSprite(int backgroundType, int backgroundValue, Vector2 pivot);
  static RoutineOf<TexturePtr> LoadGvgBackgroundTexture2D(int backgroundType, int backgroundValue);
  static RoutineOf<SpritePtr> LoadGvgRevivalBackgroundSprite(int otherType, int backgroundValue);
  static RoutineOf<SpritePtr> LoadGvgSpRecoveryBackgroundSprite(int otherType, int backgroundValue);
};

}  // namespace Varek::AssetBundle::Background

namespace Varek {
using AssetBundle::Background::GvgBackgroundAssetLoader;
}
