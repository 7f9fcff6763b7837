--- Something turned up while the player collected. Stories count it.
function action.collect_surprise(p) return p.id end
