#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class Label;
}

/// Shows the illustrated guide to speeding up production.
void showFastProduceGuideNavigationLayer(engine::Layer* parent);

/// One page of it: a hand taps on a hen house. The page's number decides what the taps do.
class CFastProduceGuideLayerStep : public engine::Layer
{
public:
    /// Null when a picture or the layout is missing.
    static CFastProduceGuideLayerStep* create();
    CFastProduceGuideLayerStep();
    ~CFastProduceGuideLayerStep() override;
    bool init() override;
    void onEnter() override;

    virtual int getcurStep() { return m_curStep; }
    virtual void setcurStep(int step) { m_curStep = step; }
    void setDescription(const char* text);

private:
    enum Page : int
    {
        Filling = 1, ///< each tap puts corn in
        Finishing,   ///< each tap turns corn into an egg
        Starting     ///< the tap starts the work
    };

    engine::Node* at(int tag) const;
    void show(int tag, bool isVisible);
    void addSign(const char* frame, int tag);

    void beginTap();
    void press();
    void onTap();
    void onTapEnd();

    void showCorn(int count);
    void addToCoop(const std::string& frame, const engine::Point& pixel, int tag = 0);
    void addOutline();

    int m_curStep = 0;
    int m_corn = 0; ///< in the hen house
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
    engine::Weak<engine::Node> m_coop;
    engine::Point m_signPlace; ///< where the hand stands at first
};
