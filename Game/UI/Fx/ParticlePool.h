#pragma once

#include "Engine/Scene/Node.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <vector>

/// Recycles particle effects of one kind, for the whole process:
///     scene->addChild(ParticlePool<ParticleTouch>::instance()->fromPool());
/// An effect that has left its parent comes back by itself.
template <class T> class ParticlePool
{
public:
    static ParticlePool* instance()
    {
        static Zentik::Lasting<ParticlePool> pool;
        return pool.get();
    }

    /// Starts from its beginning. The caller adds it to a node.
    T* fromPool()
    {
        autoCollect();
        engine::Ref<T> effect;
        if (m_free.empty())
            effect = internalCreate();
        else
        {
            effect = m_free.back();
            m_free.pop_back();
            effect->resetSystem();
            effect->scheduleUpdate(updatePriority);
        }
        if (effect)
            m_inUse.push_back(effect);
        return effect;
    }

    /// Ignores effects that it hasn't given out.
    void toPool(T* effect)
    {
        const auto found = std::find(m_inUse.begin(), m_inUse.end(), effect);
        if (found == m_inUse.end())
            return;
        m_free.push_back(*found);
        m_inUse.erase(found);
        effect->removeFromParent();
    }

    void autoCollect()
    {
        const auto left = std::stable_partition(m_inUse.begin(), m_inUse.end(),
                                                [](const engine::Ref<T>& effect) { return effect->getParent(); });
        m_free.insert(m_free.end(), left, m_inUse.end());
        m_inUse.erase(left, m_inUse.end());
    }

private:
    static constexpr int updatePriority = 1;

    T* internalCreate() { return engine::make<T>(); }

    std::vector<engine::Ref<T>> m_free;
    std::vector<engine::Ref<T>> m_inUse;
};
