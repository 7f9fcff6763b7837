#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class Label;
}

/// What a guide to caring for plants shows: the tool, the plant and what the tool does to it.
struct CareLesson
{
    std::string layouts;      ///< without the page's number
    std::string descriptions; ///< text keys without their number
    engine::Color3B countColor;
    float countX;             ///< part of the box's width
    const char* timerPicture; ///< while the plant grows
    engine::Point popupTap;   ///< how far the tap lies beside the popup's place
    float effectSeconds;
    engine::Node* (*makePlant)(bool isReady);
    void (*playEffect)(engine::Node* layout, const engine::Point& place);
};

/// One of the four pages of such a guide. On the second and third a hand shows the work again and again.
class CareGuidePage : public engine::Layer
{
public:
    bool init() override;
    void onEnter() override;

    void setDescription(const char* text);

protected:
    enum Page : int
    {
        Counts = 1,
        ToolFirst, ///< the tool is tapped, then the plant
        PlantFirst,
        Done
    };
    CareGuidePage(const CareLesson& lesson, Page page) : m_lesson(lesson), m_page(page) {}

private:
    engine::Node* at(int tag) const;
    void addCount(engine::Node* box, const char* count, int tag = 0);
    void addDemonstration();
    /// Before or after the tool has been used.
    void showResult(bool isUsed);
    void tilt(bool isTilted);

    // The demonstration, step by step

    void begin();
    void onFirstTap();
    void onFirstWaveEnd();
    void pressAgain();
    void onSecondTap();
    void onSecondWaveEnd();
    void onEffectEnd(float);
    void beginLastPage();
    void pressForLast();
    void onLastTap();
    void onLastWaveEnd();

    const CareLesson& m_lesson;
    Page m_page;
    engine::Weak<engine::Node> m_layout;
    engine::Weak<engine::Label> m_description;
    engine::Weak<engine::Node> m_hand;
    engine::Weak<engine::Node> m_wave;
    engine::Weak<engine::Node> m_tool;  ///< with its count
    engine::Weak<engine::Node> m_plant; ///< where the plants stand
    engine::Point m_waveStart;
    engine::Point m_handStart;
};
