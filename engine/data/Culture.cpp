/*
 * Looks up how a language writes numbers and dates in a constant table. The references it hands
 * out point into that table, so they stay good for the whole run and can be kept.
 */
#include "engine/data/Culture.h"

namespace Engine {

static constexpr std::string_view EnglishDays = "Sunday Monday Tuesday Wednesday Thursday Friday Saturday";

// Invariant() takes the first row by position, so new languages go below it.
static constexpr Culture cultures[] = {
    {"", ",", ".", "MM/dd/yyyy", "dddd, dd MMMM yyyy", "HH:mm", "HH:mm:ss", EnglishDays},
    {"en-US", ",", ".", "M/d/yyyy", "dddd, MMMM d, yyyy", "h:mm tt", "h:mm:ss tt", EnglishDays},
    {"ja-JP", ",", ".", "yyyy/MM/dd", "yyyy年M月d日", "H:mm", "H:mm:ss",
     "日曜日 月曜日 火曜日 水曜日 木曜日 金曜日 土曜日"},
    {"ko-KR", ",", ".", "yyyy-MM-dd", "yyyy년 M월 d일 dddd", "tt h:mm", "tt h:mm:ss",
     "일요일 월요일 화요일 수요일 목요일 금요일 토요일"},
    {"de-DE", ".", ",", "dd.MM.yyyy", "d.M.yyyy", "HH:mm", "HH:mm:ss", EnglishDays},
    {"fr-FR", "\u00a0", ",", "dd/MM/yyyy", "d/M/yyyy", "HH:mm", "HH:mm:ss", EnglishDays},
    {"es-ES", ".", ",", "dd/MM/yyyy", "d/M/yyyy", "H:mm", "H:mm:ss", EnglishDays},
    {"th-TH", ",", ".", "d/M/yyyy", "d/M/yyyy", "HH:mm", "HH:mm:ss", EnglishDays},
    {"vi-VN", ".", ",", "dd/MM/yyyy", "d/M/yyyy", "HH:mm", "HH:mm:ss", EnglishDays},
};

const Culture& Culture::Invariant() { return cultures[0]; }

// The name must match exactly, case included: "ja-jp" or plain "ja" gets the invariant culture.
const Culture& Culture::Named(std::string_view name) {
  for (auto& culture : cultures) {
    if (culture.name == name) return culture;
  }
  return Invariant();
}

}  // namespace Engine
