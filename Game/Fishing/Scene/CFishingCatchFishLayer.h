#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Layer.h"

#include <array>
#include <string>
#include <vector>

namespace engine
{
class Event;
class ProgressTimer;
class Sprite;
class Touch;
}
class TipUiUtils;

/// Mini-game in which the player taps a hooked fish until caught.
class CFishingCatchFishLayer : public engine::Layer, public engine::AnimationDelegate
{
public:
    /// Null without a cast.
    static CFishingCatchFishLayer* create();

    CFishingCatchFishLayer();
    ~CFishingCatchFishLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void draw() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

    // For the tutorial, which moves the fish itself. Places in the world.

    void updateFishJumpStatusForGuide(int step);
    engine::Point getSliderPos();
    engine::Point getFishPos();
    void guideGoNext();

private:
    static constexpr int mostRings = 4;

    /// The words that answer a tap or tell the end, in the order of their sequences.
    enum Result
    {
        Bad,
        Cool,
        Perfect = 4,
        Missed,
        Caught,
        CaughtAgain
    };
    struct Timeline
    {
        engine::Ref<engine::Node> root;
        engine::Ref<engine::AnimationManager> animations;

        bool isRunning(const char* sequence) const;
        void run(const char* sequence) const;
    };
    struct Species;

    void addRings();
    bool addShadow(const std::string& type);
    void addSplash();
    void addBars();
    void setGearVisible(bool visible);
    static Timeline load(const char* layout);

    void onReady(float = 0);
    void start();
    void startRaging(float = 0);
    void finish();

    // What a frame does. Times in milliseconds.

    void updateStamina(int elapsed);
    void updateBar();
    void escape();
    void moveShadow(int elapsed);
    void pullOut(int elapsed);
    void drawLine() const;

    void tapFish();
    int countRingsAroundFish() const;
    void play(int result);
    void addTextBelowWord(const char* text);
    void enableCatching(float = 0);

    void planJump();
    void jumpTo(const engine::Point& target, int duration);
    /// The shadow's rotation when it swims that way.
    float directionOf(const engine::Point& way) const;
    void drawNextJumpTime();
    void tellGuide(float = 0);
    engine::Point getLineTop() const;
    /// Its right end.
    float getRingEdge(int index) const;

    engine::Point m_centre;
    const Species* m_species = nullptr;
    Timeline m_words;
    Timeline m_shadow;
    Timeline m_rage;
    engine::Weak<engine::Sprite> m_barBack;
    engine::Weak<engine::ProgressTimer> m_bar;
    engine::Weak<TipUiUtils> m_tip;
    std::vector<engine::Weak<engine::Sprite>> m_rings; ///< from the outermost inwards
    std::array<int, mostRings + 1> m_powers{};         ///< of a tap beside the rings, then in each of them

    float m_stamina = 0;
    int m_fullStamina = 0;
    int m_staminaGrowth = 0; ///< a second

    engine::Point m_jumpStart;
    engine::Point m_jumpTarget;
    int m_jumpDuration = 0;
    int m_jumpElapsed = 0;
    int m_sinceJump = 0;
    int m_untilJump = 0;
    int m_lastTick = 0;
    float m_wagStart = 0; ///< degrees, as the next one
    float m_wagSpan = 0;
    float m_lineLength = 0; ///< after an escape
    float m_lineAngle = 0;  ///< radians from the vertical

    bool m_isCatchingDisabled = false;
    bool m_hasStarted = false;
    bool m_isReady = false;
    bool m_isFinished = false;
    bool m_hasRunAway = false;
    bool m_hasToldGuide = false;
};
