/*
 * Fills a popup with the best players of two guilds, one block per kind of merit.
 * GuildPointRankingPopUpParts::SetData goes through the rankings, finds the player's own record of
 * the same type and adds a copy of the block for it. The block then fills five rows for each side
 * and shows either the player's own place or a text for having none.
 */
#include "engine/ui/control/ScrollView.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/model/user/UserModel.h"
#include "game/util/PlayerText.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/gvg_out_battle/GvgRankingInitialData.h"

namespace Varek::View::GvgOutBattle {

using Data::GvgOutBattle::GvgMvpRankVarekRecord;
using Data::GvgOutBattle::SelfRankVarekRecord;

namespace {

std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

// What a player reads who has done nothing of the kind; empty for kinds that have no such text.
std::string NotRankedText(int type) {
  // Types count from 1 and the array from 0: type 3 reads texts[2], which is key 21506. Types 0
  // and 8 are out of range and give an empty string.
  constexpr TextKey texts[] = {{21504}, {21505}, {21506}, {21507}, {21508}, {21509}, {21510}};
  return type >= 1 && type <= std::ssize(texts) ? texts[type - 1]() : "";
}

}  // namespace

// The best of both guilds in one kind of merit, and the player's own place.
class GuildPointRankingParts : public Component {
 public:
  void SetData(const GvgMvpRankVarekRecord& ranking, const SelfRankVarekRecord* own) {
    guildPointTypeNameValueText->SetText(LocalizationManager::LocalizeScript(ranking.typeName));
    const auto& places = ranking.gvgMvpRankDetailList;
    // The rows are fixed at five a side, so places beyond the fifth are dropped. With three
    // places, rows 3 and 4 get a default record. One index serves both lists, which therefore must
    // stay equally long.
    for (size_t i = 0; i < ownMemberPartsList.size(); i++) {
      const auto place = i < places.size() ? places[i] : Data::GvgOutBattle::GvgMvpRankDetail();
      ownMemberPartsList[i]->Show(place.userIdA, place.nameA, place.valueA);
      enemyMemberPartsList[i]->Show(place.userIdB, place.nameB, place.valueB);
    }
    ShowOwnPlace(own, ranking.type);
  }

 private:
  class GuildPointMember : public Component {
   public:
    void Show(int userId, const std::string& name, int points) {
      // An id below 1 means nobody holds the place: the row stays visible with a dash and no
      // points, so the two sides remain level.
      nameText->SetText(userId > 0 ? WithoutEffect(name) : "-");
      pointText->SetText(userId > 0 ? Grouped(points) : "");
    }

   private:
    WIRED(Text, nameText);
    WIRED(Text, pointText);
  };

  class GuildPointOwnPlace : public Component {
   public:
    void Show(const SelfRankVarekRecord& place) {
      selfRankText->SetText(std::to_string(place.rank));
      selfNameText->SetText(WithoutEffect(UserModelRepository::GetOwn()->name));
      selfPointText->SetText(Grouped(place.point));
    }

   private:
    WIRED(Text, selfRankText);
    WIRED(Text, selfNameText);
    WIRED(Text, selfPointText);
  };

  // A null record means the player has no place in this kind. Exactly one of the two parts is on.
  void ShowOwnPlace(const SelfRankVarekRecord* own, int type) {
    myUserRankParts->GetObject().SetActive(own != nullptr);
    myNoRankDataText->GetObject().SetActive(!own);
    if (own)
      myUserRankParts->Show(*own);
    else
      myNoRankDataText->SetText(NotRankedText(type));
  }

  WIRED(Text, guildPointTypeNameValueText);
  WIRED_LIST(GuildPointMember, ownMemberPartsList, 5);
  WIRED_LIST(GuildPointMember, enemyMemberPartsList, 5);
  WIRED(GuildPointOwnPlace, myUserRankParts);
  WIRED(Text, myNoRankDataText);
};

class GuildPointRankingPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<GuildPointRankingInitData>();
    if (!given) return false;
    const auto& model = given->gvgOutBattleResultModel;
    // With no rankings the loop adds nothing, and this text takes the place of the blocks.
    countingText->GetObject().SetActive(model.gvgMvpRank.empty());
    for (const auto& ranking : model.gvgMvpRank) {
      // Matched by type, not position, since the player may lack a record for some kinds. The
      // pointer passed on leads into the model and is read at once, not kept.
      const auto own = std::ranges::find(model.selfRank, ranking.type, &SelfRankVarekRecord::type);
      Common::AddCopy(guildPointRankingParts, parent->Content().Get())
          ->SetData(ranking, own == model.selfRank.end() ? nullptr : &*own);
    }
    return true;
  }

 private:
  WIRED(ScrollView, parent);
  WIRED_TEMPLATE(GuildPointRankingParts, guildPointRankingParts);
  WIRED(Text, countingText);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/GvgResult/GuildPointRankingPopUpParts", GuildPointRankingPopUpParts);

}  // namespace Varek::View::GvgOutBattle
