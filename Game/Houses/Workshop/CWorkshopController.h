#pragma once

/// Brings the workshop's panel back after a detour.
class CWorkshopController
{
public:
    /// Kept by the scripts. 1 to 4 reopen the panel.
    void setWorkshopReopen(int type);
    int getWorkshopReopen();
    /// Nothing happens without a workshop on the farm.
    void reopenUI();
};
