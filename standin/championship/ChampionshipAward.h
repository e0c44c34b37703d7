#pragma once
#include "game/net/my_page/MyPageRecords.h"
#include "standin/championship/Championship.h"

// The celebration of a match's best player, to which the winners are called.
namespace Standin {

// What the home screen offers to who is in a guild of the championship, from the beginning of its match to the end of
// its celebration; none for all others.
std::optional<Varek::Net::Http::MyPage::VozMvpAwardInfo> AwardFor(Player& player);
// Ends a winner's first call after the celebration has begun, so that the client leads there. Only for calls that
// change nothing.
void CallToAward(Player& player);

}  // namespace Standin
