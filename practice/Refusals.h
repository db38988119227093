#pragma once

#include <cstdint>

/// Why the practice palace refuses, as error codes. What the player reads then stands by the same number in
/// `resources/texts/tables/ServiceCode.json`. A code that one feature alone sends may stand in its own file.
namespace Practice {

constexpr std::int16_t notAllowed = 102;  // where no reason would help her

// When.
constexpr std::int16_t enoughForToday = 103;
constexpr std::int16_t notReadyYet = 106;
constexpr std::int16_t notThisHour = 107;
constexpr std::int16_t stillResting = 1551;
constexpr std::int16_t eventIsOver = 3975;

// What was before.
constexpr std::int16_t alreadyDone = 104;
constexpr std::int16_t alreadyHers = 105;
constexpr std::int16_t noLongerThere = 108;
constexpr std::int16_t oneAtATime = 109;
constexpr std::int16_t noneLeft = 110;

// What she lacks.
constexpr std::int16_t notFarEnough = 111;
constexpr std::int16_t somethingMissing = 112;
constexpr std::int16_t tooTired = 113;
constexpr std::int16_t wrongPassword = 114;
constexpr std::int16_t pricesHaveChanged = 115;
constexpr std::int16_t needsHigherVip = 116;

// Children.
constexpr std::int16_t childNeedsCare = 120;
constexpr std::int16_t enoughLessons = 121;
constexpr std::int16_t enoughChildren = 122;
constexpr std::int16_t huntIsOver = 123;
constexpr std::int16_t childIsFine = 124;
constexpr std::int16_t childIsDevoted = 125;

// Farm and kitchen.
constexpr std::int16_t plantIsRipe = 130;
constexpr std::int16_t plantIsFine = 131;
constexpr std::int16_t fieldIsSown = 132;
constexpr std::int16_t nothingSown = 133;
constexpr std::int16_t potsAreFull = 134;
constexpr std::int16_t fullForToday = 135;
constexpr std::int16_t meterIsFull = 136;
constexpr std::int16_t lesserTreat = 137;

// Family and marriage.
constexpr std::int16_t hasFamily = 140;
constexpr std::int16_t familyTooYoung = 141;
constexpr std::int16_t needsContribution = 142;
constexpr std::int16_t needsWarValue = 143;
constexpr std::int16_t blessingLasts = 144;
constexpr std::int16_t isMarried = 145;
constexpr std::int16_t heartIsTaken = 146;
constexpr std::int16_t isNotMarried = 147;

}  // namespace Practice
