#pragma once
#include "engine/render/Sprite.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::AssetBundle::Chat {

// Stamps have words in them, and so a picture for each language. None for a master that is none.
struct ChatAssetLoader {
  enum class ChatStampImageType { ChatStampImage, ItemImage };
  static constexpr const char* ChatStampImagePrefix = "ChatStamp";
  static constexpr const char* ItemImagePrefix = "Item";

  static RoutineOf<SpritePtr> LoadStampSprite(ChatStampMstModel stamp,
                                              LanguageType language = LocalizationManager::Language());
  static RoutineOf<SpritePtr> LoadStampItemSprite(ItemMstModel item,
                                                  LanguageType language = LocalizationManager::Language());
  static RoutineOf<SpritePtr> LoadItemOrStampSprite(const ItemMstModel& item);  // for who shows items of any kind
  static std::string GetAssetBundleName(LanguageType language, const std::string& name, ChatStampImageType type);
};

}  // namespace Varek::AssetBundle::Chat

namespace Varek {
using AssetBundle::Chat::ChatAssetLoader;
}  // namespace Varek
