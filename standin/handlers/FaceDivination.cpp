/*
 * Pays a player once for sharing a face reading: one handler reports the flag in the player's
 * FacePost record, the other sets it and grants the gems.
 */
#include "game/net/face_divination/FaceDivinationApi.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek::Net::Http::FaceDivination;

struct FacePost {
  bool isRewarded{};
  RECORD(FacePost, isRewarded)
};

static const Handler checkTweeted(FaceDivinationApi::CheckTweeted.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  return CheckTweetedRes{.success = player.One<FacePost>().isRewarded};
});

static const Handler tweetResult(FaceDivinationApi::TweetResult.url, [](const Korvo::BriscEmptyReq&, Player& player) {
  constexpr int reward = 100;
  if (player.One<FacePost>().isRewarded) return TweetResultRes{false, "You have been rewarded already."};
  // The flag is what turns a second request away above, so a repeated call leaves the gems as they
  // are.
  player.One<FacePost>().isRewarded = true;
  ChangeGems(player, reward, "A face told to the world");
  return TweetResultRes{.success = true};
});

}  // namespace Standin
