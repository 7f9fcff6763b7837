#pragma once

#include "Game/Guides/Tutorial/TutorialCommand.h"

/// The stages in which the player gets to know the experience bank. Its panels, which scripts show, tell where their
/// buttons are.
class SeniorLevelCommand : public TutorialCommand
{
public:
    void doExecute() override;
    void doBroadcastCallback(const std::string& channel, engine::Object* message) override;

private:
    /// A round place on the screen, in points.
    struct Spot
    {
        float x = 0;
        float y = 0;
        float radius = 0;
    };
    static Spot readSpot(engine::Object* message, const std::string& prefix);
    static void light(const Spot& spot, bool isOpen);
    bool isAwaited(const std::string& action) const;
    void reachStage(engine::Object* message);

    int m_nStage = 0;
    Spot m_panel;
    Spot m_button;
    Spot m_close;
};
