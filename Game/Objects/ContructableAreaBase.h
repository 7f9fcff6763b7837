#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Objects/AreaBase.h"

class ActivityBubble;

/// The base of objects that are first built from delivered materials, and may wear a skin. On a neighbour's farm a
/// bubble tells whether the player can still help.
class ContructableAreaBase : public AreaBase, public engine::has_slots
{
public:
    explicit ContructableAreaBase(AreaData* record);
    ~ContructableAreaBase() override;

    using engine::Node::update;
    /// Asks for the present skin, and answers its id.
    virtual int update(bool built);
    virtual void showActivityBubble(bool show);
    virtual bool getIsNeedShowConstructBubble() const;
    void showConstructBubbleIfNeed();

    void onEnter() override;
    void onExit() override;
    bool loadBuildingSkin() override;

protected:
    void onSkinChanged(const std::string& itemId, int skinId);

    engine::Ref<ActivityBubble> m_pActivityBubble; ///< on the main picture, once it was needed
};
