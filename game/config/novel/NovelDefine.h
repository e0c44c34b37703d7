#pragma once
#include <string_view>
#include <utility>

#include "game/Varek.h"

namespace Varek::Controller::Novel {

// What the novel only pretends to offer.
enum class NovelError { Save, Load, Skip };
enum class SECueName { OK, Error, Config };

struct NovelDefine {
  static constexpr float FadeDuration = 3, TalkTextDuration = 0.1f, AutoWaitDuration = 1;  // seconds
  static constexpr float EffectShakeStrength = 50;
  static constexpr const char* NovelDummyPopupName = "NovelDummyPopup";
  static constexpr const char* DownloadSpriteRetryDescription = "サーバーへの接続に失敗しました。\nリトライしますか？";
  static constexpr const char* DownloadSpriteSkipDescription =
      "サーバーの接続に失敗しています。\n演出をスキップしますか？";
  static constexpr int errorMessageArray[] = {52483, 52484, 52485};  // by NovelError
  // The numbers of the speakers' names, by the name keys of their pages.
  static constexpr std::pair<std::string_view, int> speakerNameDict[] = {
      {"novel/1/text_image_duzavi", 52504}, {"novel/1/text_image_reze", 52505}, {"novel/1/text_image_snow", 22599},
      {"novel/1/text_image_rap", 52506},    {"novel/1/text_image_mob1", 52507}, {"novel/1/text_image_mob2", 52508},
      {"novel/1/text_image_mob3", 52509}};
};

}  // namespace Varek::Controller::Novel

namespace Varek {
using Controller::Novel::NovelDefine;
using Controller::Novel::NovelError;
}  // namespace Varek
