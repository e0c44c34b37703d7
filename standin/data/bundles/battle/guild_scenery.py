"""What lies behind guild battles, by its number in the battle's data."""
from figures import backgrounds


def rows(tables):
    yield {'bundle': 'gvg_other_background/000', 'name': 'spRecovery001', 'pixels': 'hard'} | backgrounds.picture('orchard_deep')
