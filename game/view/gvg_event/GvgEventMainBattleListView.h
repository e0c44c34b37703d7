/*
 * Declares the list of finals from the outside in: a view with pager and empty text, a scroll view
 * that owns the rows, and a row of two guild sides. Data goes down the same way, from the server's
 * answer to single records. The scroll view keeps its own copy of the records, apart from the rows
 * that show them.
 */
#pragma once
#include "game/net/gvg_event/GvgEventApi.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/scroll/CommonPagerParts.h"
#include "game/view/guild/GuildInformationButton.h"
#include "game/view/gvg_event/GvgEventScrollView.h"

// The finals of a league: who meets, and how it has ended.
namespace Varek::View::GvgEvent {

using Data::GvgEvent::GvgEventBattleListRecord;
using Net::Http::GvgEvent::GetMainBattleGuildListRes;

class GvgEventBattleListParts : public Component {
 public:
  void SetView(bool isMainBattleFinished, const GvgEventBattleListRecord& record);

 private:
  // A guild, with its master before the battle and with its points afterwards.
  class GvgEventBattleSide : public Component {
   public:
    // Sets what doesn't depend on the state of the finals; ShowMaster or ShowResult then adds the
    // rest.
    void SetView(int guildDataId, const std::string& name, int ranking, int countryCode);
    void ShowMaster(const std::string& name);
    void ShowResult(int64_t points, int64_t opponentPoints);

   private:
    // Switches between the master's name and the points.
    void ShowBefore(bool isBefore);
    void SetGuildFlag(int countryCode);

    WIRED(SceneObject, ownGuildFrame);
    WIRED(Image, guildFlagImage);
    WIRED(Text, guildName);
    WIRED(Text, ranking);
    WIRED(Text, guildMasterName);
    WIRED(Text, totalPoint);
    WIRED(SceneObject, winImage);
    WIRED(SceneObject, loseImage);
    WIRED(GuildInformationButton, guildNameButton);
    // One for each side, so the two flags of a match load independently.
    PictureLoad flagLoad;
  };

  WIRED(GvgEventBattleSide, guildA);
  WIRED(GvgEventBattleSide, guildB);
};

class GvgEventMainBattleListScrollView : public GvgEventScrollView {
 public:
  // Comes before SetScrollView, which reads what is stored here.
  void SetData(bool isFinished, std::vector<GvgEventBattleListRecord> list);
  void SetScrollView();  // shows the data

 private:
  WIRED_TEMPLATE(GvgEventBattleListParts, battlePrefab);
  // Row i shows record i. There can be more rows than records, and the surplus is hidden.
  std::vector<Ref<GvgEventBattleListParts>> rows;
  std::vector<GvgEventBattleListRecord> gvgEventBattleList;
  bool isMainBattleFinished = false;
};

class GvgEventMainBattleListView : public Component {
 public:
  void SetGvgEventBattleListView(bool isMainBattleFinished, const GetMainBattleGuildListRes& res);
  void ResetScrollViewPosition() { gvgEventMainBattleListScrollView->ResetPosition(); }
  // Both page numbers come from the pager, which SetGvgEventBattleListView sets up from the
  // answer.
  int GetCurrentPage() const { return Pager->CurrentPage(); }
  int GetMaxPage() const { return Pager->MaxPageNum(); }

 private:
  WIRED(GvgEventMainBattleListScrollView, gvgEventMainBattleListScrollView);
  WIRED(Text, noBattleText);
  WIRED(CommonPagerParts, Pager);
};

}  // namespace Varek::View::GvgEvent
