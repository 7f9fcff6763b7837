#pragma once

#include "Game/Guides/CGuideTipLayer.h"

/// The speech bubble of a guide, with a head that the caller chooses.
class CGranpaGuideTipLayer : public CGuideTipLayer
{
public:
    /// Grandpa's for null.
    static CGranpaGuideTipLayer* create(const char* headFrame);
    ~CGranpaGuideTipLayer() override;
    using CGuideTipLayer::init;
    bool init(const char* headFrame);

    void adjustHeadAnchor(float x, float y);
    engine::Sprite* getBg() const { return m_pBg.get(); }
    engine::Sprite* getHead() const { return m_pHead.get(); }

private:
    engine::Weak<engine::Sprite> m_pBg;
    engine::Weak<engine::Sprite> m_pHead;
};
