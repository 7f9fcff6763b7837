#pragma once

#include "Engine/Text/Label.h"

#include <vector>

/// A label that can be removed with all others of its kind, such as the rewards that fly over the farm.
class AutoRemoveLabel : public engine::Label
{
public:
    ~AutoRemoveLabel() override;
    void onEnter() override;
    void onExit() override;

    /// Removes all that are on stage.
    static void clearRecordedLabels();
    static std::vector<AutoRemoveLabel*> recordedLabels; ///< on stage; each leaves the list by itself

    /// True while it is not in the list.
    void setReadyForLeave(bool ready) { m_isReadyForLeave = ready; }
    bool getReadyForLeave() const { return m_isReadyForLeave; }

private:
    bool m_isReadyForLeave = false;
};
