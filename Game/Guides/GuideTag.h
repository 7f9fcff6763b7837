#pragma once

/// Where the guides stand on the farm scene, and how high.
namespace GuideTag
{
inline constexpr int story = 998; ///< the opening story, then the first introduction
inline constexpr int lessons = 1987;
inline constexpr int taskGuide = 1993;
inline constexpr int lessonSummary = 299;
inline constexpr int taskGuideMask = 17041911; ///< see-through, under the tips of the second farm
inline constexpr int secondFarmLetter = 20170418;

inline constexpr int lessonsZOrder = 3;
inline constexpr int taskGuideZOrder = 100000000;
inline constexpr int storyZOrder = 1000000000;
}
