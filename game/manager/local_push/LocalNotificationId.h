#pragma once
#include "engine/data/Record.h"

namespace Varek::Manager::LocalPush {

// The device keeps a reminder under the name of its member.
ENUM(LocalNotificationId, ApFullRecoverNotificationId, CleanReadyNotificationId, GvgFirstBattleSoonNotificationId,
     GvgSecondBattleSoonNotificationId, NightmareSearchFinishNotificationId1, NightmareSearchFinishNotificationId2,
     NightmareSearchFinishNotificationId3, NightmareSearchFinishNotificationId4, NightmareSearchFinishNotificationId5,
     RoyalUserServiceFinishNotificationId, CleanReadyNotificationForRoyalUserId, GvgTournamentBattleSoonNotificationId,
     RoyalUserServiceBeforeFinishNotificationId, VozQualifierColiseumNotification01, VozQualifierColiseumNotification02,
     VozQualifierColiseumNotification03, VozQualifierColiseumNotification04, VozQualifierColiseumNotification05,
     VozQualifierColiseumNotification06, VozQualifierColiseumNotification07, VozQualifierColiseumNotification08,
     VozQualifierColiseumNotification09, VozQualifierColiseumNotification10, VozQualifierColiseumNotification11,
     VozQualifierColiseumNotification12, VozQualifierColiseumNotification13, VozQualifierColiseumNotification14,
     VozQualifierColiseumNotification15, VozQualifierBattleSoonNotificationId,
     RoyalMashoPathFinishNotificationId = 1000, GoldRoyalUserServiceFinishNotificationId,
     RoyalMasho2PathFinishNotificationId)

}  // namespace Varek::Manager::LocalPush
