-- The sample farm has one look. Asked to change it, the scripts agree, and the ground is laid.

farm_theme_dispatch = dispatcher { changeTheme = function() end }
