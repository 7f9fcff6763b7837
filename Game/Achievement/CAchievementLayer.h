#pragma once

/// The achievement panel with its state and category tabs.
class CAchievementLayer
{
protected:
    static constexpr const char* layoutFile = "AchivementModify.ccbi";
};
