#pragma once

/// What a reward can hold, in the order in which it is shown.
inline constexpr const char* rewardKeys[] = {"op",
                                             "reward_points",
                                             "gas",
                                             "coins",
                                             "experience",
                                             "develop_points",
                                             "nor_fertilizer",
                                             "sup_fertilizer",
                                             "nor_kett",
                                             "sup_kett",
                                             "green_token",
                                             "yellow_token",
                                             "blue_token",
                                             "purple_token",
                                             "power",
                                             "nor_saw",
                                             "sup_saw"};
