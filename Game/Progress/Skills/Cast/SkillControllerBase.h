#pragma once

#include "Game/Progress/Skills/Cast/SkillOutputData.h"
#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/Progress/Skills/SkillManager.h"

#include <optional>
#include <vector>

/// Base of what steers one cast of a skill through its views. No queued panel shows while there is one.
class SkillControllerBase : public engine::Object
{
public:
    using Views = std::vector<engine::Ref<SkillViewBase>>;

    SkillControllerBase();
    ~SkillControllerBase() override;

    virtual bool init(engine::Dictionary* output);
    virtual void onSkillViewEvent(SkillViewBase*, SkillViewEvent) {}

    /// -1 until the cast has one.
    int getSkillId() const { return m_skillId; }
    SkillStatus getStatus() const { return m_status; }
    void setStatus(SkillStatus status) { m_status = status; }
    /// False refuses further touches.
    bool getValid() const { return m_valid; }
    void setValid(bool valid) { m_valid = valid; }
    SkillOutputData& getOutputData() { return m_outputData; }
    Views& getCurrentViews() { return m_views; }
    /// Stops every view.
    void stop();

protected:
    /// With a ready circle on its target, which fits that unless told otherwise. False for null.
    bool addView(SkillViewBase* view, std::optional<float> circleScale = {});
    /// Over the whole farm, but below the HUD. Null does nothing.
    void addScreenView(SkillViewBase* view);
    /// Its target was chosen: stops the other views, and the circle.
    void keepOnly(SkillViewBase* view);

    Views m_views;
    int m_skillId = -1;
    SkillOutputData m_outputData;
    SkillStatus m_status = SkillStatusIdle;
    bool m_valid = true;
};
